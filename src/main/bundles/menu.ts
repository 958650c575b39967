import '#game/screens/menu/UIMenu.prefab';
import '#game/screens/menu/UIMenuView.prefab';
