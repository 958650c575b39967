import '#game/screens/records/ShakeEventView.prefab';
