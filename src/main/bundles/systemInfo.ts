import '#game/screens/settings/UISystemInfo.prefab';
