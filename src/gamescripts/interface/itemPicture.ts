import { gd } from '#game/data/DataDrive';
import { ItemTypeId } from '../definitions/farmDefine';
import { GameMacro } from '../definitions/GameMacro';

const folders: Partial<Record<ItemTypeId, (name: string) => string>> = {
  [ItemTypeId.staffRole]: GameMacro.resIconUrlStaff,
  [ItemTypeId.guest]: GameMacro.resIconUrlGuest,
  [ItemTypeId.facilityDesk]: GameMacro.resIconUrlEqipment,
  [ItemTypeId.menu]: GameMacro.resIconUrlMenu,
};

/** Where an item's picture lies: people, furniture and dishes have folders of their own. */
export function itemPicture(id: number, name = gd.config.getProductItem(id)?.icon_0 ?? ''): string {
  const folder = folders[gd.config.getProductItem(id)?.type as ItemTypeId];
  return (folder ?? GameMacro.resIconUrl)(name);
}
