import '#game/screens/order/UIOrder.prefab';
