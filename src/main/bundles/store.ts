import '#game/screens/store/UIStore.prefab';
import '#game/screens/store/UIStoreSure.prefab';
