import '#game/screens/equipment/UIEqipment.prefab';
import '#game/screens/equipment/UIEqipmentView.prefab';
