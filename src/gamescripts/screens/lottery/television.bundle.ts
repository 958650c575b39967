import './UIKobuTV.prefab';
import './UIKobuTVAward.prefab';
