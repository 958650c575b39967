// What the bundle "gameres/public" brings.
import '../maps/views/animators.prefab';
import './UITransMapLoading.prefab';
import './toasts/toasts.prefab';
