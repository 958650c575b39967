import { gd } from '#game/data/DataDrive';
import { eJumpType } from '../../definitions/eJumpType';
import { Place } from '../../definitions/farmDefine';
import { NodeMgr } from '../NodeMgr';
import { PublicTool } from '../PublicTool';
import { turnLuckyWheel } from './luckyWheel';
import { type Arrival, toFarmPoint, toRoomPoint } from './travel';

/** Goes somewhere; screens with a list open at the id. */
type Jump = (id?: number, then?: Arrival) => void;

const screens = () => NodeMgr.instance.firstMutex;

const room =
  (point: number, then?: Arrival): Jump =>
  () =>
    toRoomPoint(point, then);
const farm =
  (point: number, then?: Arrival): Jump =>
  () =>
    toFarmPoint(point, then);
const position =
  (pid: () => number): Jump =>
  () =>
    PublicTool.inst.jumpTable(pid());

/** The trader may have gone since the way was offered. */
function trade(): void {
  if (gd.room.staffs.isTraderIn) screens().showTraderUI();
  else PublicTool.showGameToast('MerchantExchange010');
}

export const jumps: Readonly<Partial<Record<eJumpType, Jump>>> = {
  [eJumpType.UIGuest]: (id) => screens().showGuest(id),
  [eJumpType.UIQuickMove]: () => screens().showQuickMove(),
  [eJumpType.UIStaff]: (id, then) => screens().showStaffUI(id, then),
  [eJumpType.UIMenu]: (id) => screens().showMenu(id),
  [eJumpType.UIPopular]: () => screens().showPupolar(0),
  [eJumpType.UIEqipment]: (id) => screens().showEqipment(id),
  [eJumpType.UIBag]: () => screens().showBag(),
  [eJumpType.UIBuffet]: room(9, () => screens().showBuffet()),
  [eJumpType.UIOrder]: () => screens().showOrder(),
  [eJumpType.UISeed]: (id) => screens().showSeed(id),
  [eJumpType.UIWorkShop]: farm(4, () => screens().showWorkShop()),
  [eJumpType.UIDecorate]: (id) => screens().showDecorate(id),
  [eJumpType.UISevenSign]: () => screens().showSevenSign(),
  [eJumpType.UIAchievement]: () => screens().showDailyTask(1),
  [eJumpType.UITrader]: trade,
  [eJumpType.UIRank]: () => screens().showRank(),
  [eJumpType.UIprivilage]: () => screens().showPrivilege(),
  [eJumpType.UIMusicPlay]: () => screens().showPupolar(1),
  [eJumpType.UIActivity]: () => screens().showActivityCentre(),

  [eJumpType.MapHall]: room(7),
  [eJumpType.MapReception]: room(8),
  [eJumpType.MapChicken]: room(5),
  [eJumpType.MapDormitory]: room(6),
  [eJumpType.MapBuffet]: room(9),
  [eJumpType.MapDraw]: room(12, () => screens().showDrawSure(turnLuckyWheel)),
  [eJumpType.MapKobuTV]: room(27, () => screens().showKobuTV()),
  [eJumpType.MapDrum]: room(19),
  [eJumpType.MapLuckCat]: room(20, () => screens().showOfflieReward()),
  [eJumpType.MapServe]: room(21),
  [eJumpType.MapClean]: position(() => gd.room.tableCave.getNeedCleanPid()),
  [eJumpType.MapGetMoney]: position(() => gd.room.tableCave.getHaveMoneyPid()),
  [eJumpType.MapTaoCanTable]: position(() => Place.firstSetMealTable),
  [eJumpType.MapDrink]: position(() => Place.firstTeaTable),
  [eJumpType.MapResearch]: position(() => Place.researchTable),
  [eJumpType.MapHouGuo]: position(() => Place.firstHotPot),

  [eJumpType.MapVine]: farm(23),
  [eJumpType.MapProcess]: farm(4),
  [eJumpType.MapVeg]: farm(0),
  [eJumpType.MapFruit]: farm(1),
  [eJumpType.MapFish]: farm(2),
  [eJumpType.MapPasture]: farm(3),
  [eJumpType.MapWareHouseVeg]: farm(13),
  [eJumpType.MapWareHouseFish]: farm(14),
  [eJumpType.MapWareHouseFruit]: farm(15),
  [eJumpType.MapWareHousePasture]: farm(16),
  [eJumpType.MapGuoShu]: farm(24),
  [eJumpType.MapGuoDi]: farm(25),
  [eJumpType.MapGuoTeng]: farm(26),

  // The entrances: the player taps them.
  [eJumpType.GameXXL]: room(18),
  [eJumpType.GameHC]: farm(17),
  [eJumpType.GameLink]: room(28),

  [eJumpType.Store]: () => screens().showStore(0),
  [eJumpType.StoreItem]: () => screens().showStore(1),
  [eJumpType.Task]: () => screens().showDailyTask(0),
};
