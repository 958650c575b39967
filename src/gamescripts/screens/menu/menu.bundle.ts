import './UIMenu.prefab';
import './UIMenuView.prefab';
