import '#game/screens/staff/UIStaff.prefab';
import '#game/screens/staff/UIStaffManage.prefab';
import '#game/screens/staff/UIStaffChange.prefab';
