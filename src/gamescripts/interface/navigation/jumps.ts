/*
 * Maps each kind of jump to a function that takes the player there: it opens a screen, moves the
 * camera to a quick-move point, or goes to a facility. Small builders make most of the entries,
 * and `standing` wraps those whose facility must be built first. Nothing is looked up when the
 * table is built: screens, facilities and the trader are read when a jump is made.
 */
import { gd } from '#game/data/DataDrive';
import { eJumpType } from '#game/definitions/eJumpType';
import { Place, QuickMove } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { turnLuckyWheel } from './luckyWheel';
import { toMoney } from './money';
import { pointer } from './pointer';
import { type Arrival, toFacility, toFarmPoint, toRoomPoint } from './travel';

/** Goes somewhere; screens with a list open at the id. */
type Jump = (id?: number, then?: Arrival) => void;

/**
 * Asked for again at each jump, as `firstMutex` needn't exist yet when this module loads.
 */
const screens = () => NodeMgr.instance.firstMutex;

/**
 * The jump it returns takes no arguments: an id or arrival handed over by the caller is dropped,
 * and only the `then` fixed here follows the trip.
 */
const room =
  (point: QuickMove, then?: Arrival): Jump =>
  () =>
    toRoomPoint(point, then);
const farm =
  (point: QuickMove, then?: Arrival): Jump =>
  () =>
    toFarmPoint(point, then);
/** Until the facility stands there is nothing to see: then the way leads to where it is bought. */
const standing =
  (pid: Place, jump: Jump): Jump =>
  (id, then) => {
    // Checked at each jump, so the same entry leads to the shop before the facility is built and
    // to the facility afterwards.
    const { tableCave } = gd.room;
    if (tableCave.isBuilt(pid)) {
      jump(id, then);
      return;
    }
    // Level 1 is the piece that has to be bought first. The pointer is set before the list opens,
    // because the list points at it on opening.
    pointer.importId = tableCave.desks.deskIdOf(pid, 1);
    screens().showEqipment(pointer.importId);
  };
/**
 * Takes a function rather than an id, since the place to be cleaned differs from one jump to the
 * next.
 */
const position =
  (pid: () => number): Jump =>
  () =>
    toFacility(pid());
/**
 * The same `pid` serves twice: for the check that it is built and as the goal of the trip.
 */
const facility = (pid: Place): Jump =>
  standing(
    pid,
    position(() => pid),
  );

/** The trader may have gone since the way was offered. */
function trade(): void {
  // Asked at the moment of the jump; with the trader gone, the player gets a toast instead of a
  // screen.
  if (gd.room.trade.isTraderIn) screens().showTraderUI();
  else PublicTool.showGameToast('MerchantExchange010');
}

/**
 * The table is partial: a kind without an entry gives undefined, which whoever looks it up has to
 * handle.
 */
export const jumps: Readonly<Partial<Record<eJumpType, Jump>>> = {
  [eJumpType.UIGuest]: (id) => screens().showGuest(id),
  [eJumpType.UIQuickMove]: () => screens().showQuickMove(),
  // The one screen here that is handed the caller's `then`; the other screen entries leave it
  // unused.
  [eJumpType.UIStaff]: (id, then) => screens().showStaffUI(id, then),
  [eJumpType.UIMenu]: (id) => screens().showMenu(id),
  // Opens the same screen as `UIMusicPlay` below, which passes 1 instead of 0.
  [eJumpType.UIPopular]: () => screens().showPupolar(0),
  [eJumpType.UIEqipment]: (id) => screens().showEqipment(id),
  [eJumpType.UIBag]: () => screens().showBag(),
  [eJumpType.UIBuffet]: standing(
    Place.buffet,
    room(QuickMove.buffet, () => screens().showBuffet()),
  ),
  [eJumpType.UIOrder]: () => screens().showOrder(),
  [eJumpType.UISeed]: (id) => screens().showSeed(id),
  [eJumpType.UIWorkShop]: standing(
    Place.workshop,
    farm(QuickMove.workshop, () => screens().showWorkShop()),
  ),
  [eJumpType.UIDecorate]: (id) => screens().showDecorate(id),
  [eJumpType.UISevenSign]: () => screens().showSevenSign(),
  // The argument tells this entry from `Task`, which opens the same screen with 0.
  [eJumpType.UIAchievement]: () => screens().showDailyTask(1),
  [eJumpType.UITrader]: trade,
  [eJumpType.UIRank]: () => screens().showRank(),
  [eJumpType.UIprivilage]: () => screens().showPrivilege(),
  [eJumpType.UIMusicPlay]: () => screens().showPupolar(1),
  [eJumpType.UIActivity]: () => screens().showActivityCentre(),

  [eJumpType.MapHall]: room(QuickMove.hall),
  [eJumpType.MapReception]: room(QuickMove.reception),
  [eJumpType.MapChicken]: room(QuickMove.kitchen),
  [eJumpType.MapDormitory]: room(QuickMove.dormitory),
  [eJumpType.MapBuffet]: room(QuickMove.buffet),
  [eJumpType.MapDraw]: room(QuickMove.luckyWheel, () => screens().showDrawSure(turnLuckyWheel)),
  [eJumpType.MapKobuTV]: room(QuickMove.television, () => screens().showKobuTV()),
  [eJumpType.MapDrum]: standing(Place.drum, room(QuickMove.drum)),
  [eJumpType.MapLuckCat]: standing(
    Place.luckyCat,
    room(QuickMove.luckyCat, () => screens().showOfflieReward()),
  ),
  [eJumpType.MapServe]: room(QuickMove.pass),
  [eJumpType.MapClean]: position(() => gd.room.tableCave.getNeedCleanPid()),
  [eJumpType.MapGetMoney]: toMoney,
  [eJumpType.MapTaoCanTable]: facility(Place.firstSetMealTable),
  [eJumpType.MapDrink]: facility(Place.firstTeaTable),
  [eJumpType.MapResearch]: facility(Place.researchTable),
  [eJumpType.MapHouGuo]: facility(Place.firstHotPot),

  [eJumpType.MapVine]: farm(QuickMove.vines),
  [eJumpType.MapProcess]: standing(Place.workshop, farm(QuickMove.workshop)),
  [eJumpType.MapVeg]: farm(QuickMove.field),
  [eJumpType.MapFruit]: farm(QuickMove.orchard),
  [eJumpType.MapFish]: farm(QuickMove.fishPond),
  [eJumpType.MapPasture]: farm(QuickMove.pasture),
  [eJumpType.MapWareHouseVeg]: farm(QuickMove.fieldStore),
  [eJumpType.MapWareHouseFish]: farm(QuickMove.fishStore),
  [eJumpType.MapWareHouseFruit]: farm(QuickMove.orchardStore),
  [eJumpType.MapWareHousePasture]: farm(QuickMove.pastureStore),
  [eJumpType.MapGuoShu]: farm(QuickMove.fruitTrees),
  [eJumpType.MapGuoDi]: farm(QuickMove.fruitField),
  [eJumpType.MapGuoTeng]: farm(QuickMove.fruitVines),

  // The entrances: the player taps them.
  [eJumpType.GameXXL]: room(QuickMove.matchGame),
  [eJumpType.GameHC]: farm(QuickMove.mergeGame),
  [eJumpType.GameLink]: room(QuickMove.tileGame),

  [eJumpType.Store]: () => screens().showStore(0),
  [eJumpType.StoreItem]: () => screens().showStore(1),
  [eJumpType.Task]: () => screens().showDailyTask(0),
};
