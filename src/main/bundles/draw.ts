import '#game/screens/lottery/UIDraw.prefab';
import '#game/screens/lottery/UIDrawSure.prefab';
