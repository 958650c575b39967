// What the bundle "gameres/addstars" brings.
import './resources.prefab';
import '#game/screens/stars/UIAddStars.prefab';
