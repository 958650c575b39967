import '#game/screens/workshop/UIWorkShop.prefab';
