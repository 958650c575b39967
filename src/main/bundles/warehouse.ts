import '#game/screens/warehouse/UIWareHouse.prefab';
