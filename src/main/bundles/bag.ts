import '#game/screens/bag/UIBag.prefab';
import '#game/screens/bag/UIItemView.prefab';
