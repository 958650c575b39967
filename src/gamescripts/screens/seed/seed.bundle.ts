import './UISeed.prefab';
import './UISeedView.prefab';
