// What the bundle "gameres/privilege" brings.
import './UIPrivilege.prefab';
import './UIPrivilegeView.prefab';
