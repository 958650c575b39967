// What the bundle "gameres/res_maininfo" brings.
import './UIBottom.prefab';
import './UISideTile.prefab';
import './UITopTile.prefab';
import '../debug/UIDebug.prefab';
