import './UICover.prefab';
import './UIPlant.prefab';
