import '#game/screens/privilege/UIPrivilege.prefab';
import '#game/screens/privilege/UIPrivilegeView.prefab';
