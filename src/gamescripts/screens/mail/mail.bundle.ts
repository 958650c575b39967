import './UIMail.prefab';
import './UIMailView.prefab';
