import '#game/screens/activity/KobuMoneyUI.prefab';
