import '#game/maps/outdoor/views/UIOutDoorLayer.prefab';
