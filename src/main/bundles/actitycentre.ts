import '#game/screens/activity/UIActivity.prefab';
