import './UITask.prefab';
import './UITaskReward.prefab';
