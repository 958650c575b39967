import '#game/screens/story/UIPlot.prefab';
