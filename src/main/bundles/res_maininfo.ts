import '#game/interface/bars/UIBottom.prefab';
import '#game/interface/bars/UISideTile.prefab';
import '#game/interface/bars/UITopTile.prefab';
import '#game/interface/debug/UIDebug.prefab';
