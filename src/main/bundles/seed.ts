import '#game/screens/seed/UISeed.prefab';
import '#game/screens/seed/UISeedView.prefab';
