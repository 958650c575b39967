/** Staff who only stand at their counters; others read what they are worth. */
import { RoleType } from '#game/definitions/farmDefine';
import { StaffRole } from './StaffRole';

/** More guests drink tea after their meal. */
export class TeaSeller extends StaffRole {
  override type = RoleType.teaSeller;
}

/** Research costs less. */
export class Researcher extends StaffRole {
  override type = RoleType.researcher;
}
