import '#game/interface/popups/resources/resources.prefab';
import '#game/screens/stars/UIAddStars.prefab';
