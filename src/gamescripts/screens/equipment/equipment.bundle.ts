import './UIEqipment.prefab';
import './UIEqipmentView.prefab';
