import '#game/restaurant/views/UIRestaurantLayer.prefab';
