import '#game/screens/packs/UIFirstRecharge.prefab';
