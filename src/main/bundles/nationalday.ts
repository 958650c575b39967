import '#game/screens/holiday/UIActivity_nationalday.prefab';
