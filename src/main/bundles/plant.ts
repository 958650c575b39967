import '#game/screens/plant/UICover.prefab';
import '#game/screens/plant/UIPlant.prefab';
