import './UIStore.prefab';
import './UIStoreSure.prefab';
