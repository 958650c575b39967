import '#game/screens/research/UIResearch.prefab';
