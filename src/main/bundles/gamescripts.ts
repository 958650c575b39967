import '#game/data/models';
