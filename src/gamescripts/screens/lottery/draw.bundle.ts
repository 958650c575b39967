import './UIDraw.prefab';
import './UIDrawSure.prefab';
