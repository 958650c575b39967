// What the bundle "gameres/public" brings.
import '../maps/views/animators.prefab';
import './UITransMapLoading.prefab';
import './toasts/toasts.prefab';
import './popups/dialog/DialogUI.prefab';
import './popups/rewards/rewards.prefab';
import './popups/tips/tips.prefab';
import '../minigames/start/UIMiniGameQuery.prefab';
