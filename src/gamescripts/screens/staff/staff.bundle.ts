// What the bundle "gameres/staff" brings.
import './UIStaff.prefab';
import './UIStaffManage.prefab';
import './UIStaffChange.prefab';
