import '#game/screens/task/UITask.prefab';
import '#game/screens/task/UITaskReward.prefab';
