import '#game/screens/packs/BigPackUI.prefab';
