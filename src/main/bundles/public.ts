import '#game/maps/views/animators.prefab';
import '#game/interface/UITransMapLoading.prefab';
import '#game/interface/toasts/toasts.prefab';
import '#game/interface/popups/dialog/DialogUI.prefab';
import '#game/interface/popups/rewards/rewards.prefab';
import '#game/interface/popups/tips/tips.prefab';
import '#game/minigames/start/UIMiniGameQuery.prefab';
