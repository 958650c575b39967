import './UIBag.prefab';
import './UIItemView.prefab';
