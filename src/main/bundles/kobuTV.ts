import '#game/screens/lottery/UIKobuTV.prefab';
import '#game/screens/lottery/UIKobuTVAward.prefab';
