// What the bundle "gameres/rank" brings.
import './UIGameRank.prefab';
import './UIRank.prefab';
