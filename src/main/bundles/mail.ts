import '#game/screens/mail/UIMail.prefab';
import '#game/screens/mail/UIMailView.prefab';
