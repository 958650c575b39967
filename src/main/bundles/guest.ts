import '#game/screens/guest/UIGuest.prefab';
