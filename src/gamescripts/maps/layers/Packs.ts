import type { DataOf } from '#cfw/CenterEvents';
import { Logger } from '#cfw/Logger';
import { call, type Node, type Point, type Prefab, random, to, tween } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { eEventMap } from '#game/definitions/eEventMap';
import { GameGlobalEventId } from '#game/definitions/eventIds';
import {
  facilityCaveType,
  guestThrowMoneyType,
  mapModelType,
  mapNodePoolKey,
} from '#game/definitions/farmDefine';
import type { Good } from '#game/definitions/MapTool';
import { NodeMgr } from '#game/interface/NodeMgr';
import { mapNodePool } from '#game/maps/mapNodePool';
import type { NewPack } from '#game/restaurant/facilities/facilityEvents';
import { MoneyCave } from '#game/restaurant/facilities/MoneyCave';
import type { RoomCave } from '#game/restaurant/facilities/RoomCave';
import { PackItem } from '#game/restaurant/views/pickups/PackItem';
import { PropPackItem } from '#game/restaurant/views/pickups/PropPackItem';
import { moneyPack, pickedLabel, propPack } from '#game/restaurant/views/pickups/pickups.prefab';
import { popLblUI } from '#game/restaurant/views/pickups/popLblUI';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import type { Figures } from './Figures';
import { LayerPart } from './LayerPart';
import { showMoneyStep } from './moneyStep';

const { moneyPackItem, moneyFlyPackItem, propPackItem, popLblPrefab } = mapNodePoolKey;

/** So many packs are shown at a seat or on a table, and so many of one kind of goods on a table. */
const mostShown = 4;
const mostAlike = 2;

/** How far goods lie apart on a table. */
const scatter = 25;

/** Seconds that a pack flies, and between two labels. */
const flightTime = 0.5;
const labelPause = 0.5;

/** Where each seat has a place of its own for what its guest leaves. */
const bySeat: readonly facilityCaveType[] = [facilityCaveType.buffet, facilityCaveType.facilityItem];

const hasSeats = ({ ptype }: RoomCave): boolean => bySeat.includes(ptype);

interface Label extends Good {
  pos: Point;
}

/** What guests leave on tables and at seats, until somebody picks it up. */
export class Packs extends LayerPart {
  figures!: Figures;
  /** By the ids under which the facilities keep the packs. */
  readonly packMap = new Map<string, Node>();
  readonly propPackMap = new Map<string, Node>();
  private propToastList: Label[] = [];
  /** A label has just appeared, and the next one waits. */
  private isLabelFresh = false;
  /** Money that was laid last, and where. */
  private lastMoney: { table: MoneyCave; pack: Node } | undefined;

  override onEnable(): void {
    super.onEnable();
    // The tutorial says a lot at once: one look is enough.
    this.hear(GameGlobalEventId, () => this.after(0, this._checkGuideL2));
    this.hear(eEventMap.newPickMoneyPack, (pack) => this.onNewPickMoneyPack(pack));
    this.hear(eEventMap.newPickPropPack, (pack) => this.onNewPickPropPack(pack));
    this.hear(eEventMap.pickMoneyEvent, (picked) => this.onPickMoeny(picked));
    this.hear(eEventMap.pickPropEvent, (picked) => this.onPickProp(picked));
    this.hear(eEventMap.pickMoneyResetEvent, (pid) => this.freshPacks(pid));
    this.hear(eEventMap.pickPropResetEvent, (pid) => this.freshPacks(pid));
  }

  private _checkGuideL2(): void {
    if (this.lastMoney?.pack.parent) showMoneyStep(this.lastMoney.table, this.lastMoney.pack);
  }

  /** Of all facilities, and those that are gone leave. */
  freshAllPacks(): void {
    const [money, props] = [new Set<string>(), new Set<string>()];
    for (const cave of this.caves) {
      for (const hid of this.resetTableMoneyItem(cave)) money.add(hid);
      for (const hid of this.resetTablePropItem(cave)) props.add(hid);
    }
    this.removePacks(
      this.packMap,
      moneyPackItem,
      [...this.packMap.keys()].filter((hid) => !money.has(hid)),
    );
    this.removePacks(
      this.propPackMap,
      propPackItem,
      [...this.propPackMap.keys()].filter((hid) => !props.has(hid)),
    );
  }

  /** Some were picked up: there is room for more. */
  private freshPacks(pid: number): void {
    const cave = gd.room.tableCave.findCaveByPid(pid);
    if (cave?.mapType !== this.mapType) return;
    this.resetTableMoneyItem(cave);
    this.resetTablePropItem(cave);
  }

  // Lying there

  /** Shows as much of a facility's money as there is room for. Gives the ids of the packs. */
  private resetTableMoneyItem(cave: RoomCave): string[] {
    if (!(cave instanceof MoneyCave)) return [];
    const shown = this.choose(cave, cave.moneyPackMap, () => 0, mostShown);
    for (const [hid, place] of shown) {
      const point = cave.dropMoneyPos[place];
      if (!point || this.packMap.has(hid)) continue;
      const { node: pack } = this.lay(moneyPackItem, moneyPack, point);
      this.packMap.set(hid, pack);
      this.lastMoney = { table: cave, pack };
      this.after(0, this._checkGuideL2);
    }
    return shown.map(([hid]) => hid);
  }

  private resetTablePropItem(cave: RoomCave): string[] {
    const packs = new Map([...cave.propPackMap].filter(([, { goods }]) => goods[0]?.id));
    const most = hasSeats(cave) ? mostShown : mostAlike;
    const shown = this.choose(cave, packs, ({ goods }) => goods[0]!.id, most);
    for (const [hid, place] of shown) {
      const point = cave.dropPropPos[place];
      if (!point || this.propPackMap.has(hid)) continue;
      const pack = this.lay(
        propPackItem,
        propPack,
        hasSeats(cave) ? point : scattered(point),
      ) as PropPackItem;
      pack.setProp(packs.get(hid)!.goods[0]!.id);
      this.propPackMap.set(hid, pack.node);
    }
    return shown.map(([hid]) => hid);
  }

  /** The packs that are shown, each with the number of its place: not too many at one seat, or of one kind. */
  private choose<Pack extends { seatIndex: number | null }>(
    cave: RoomCave,
    packs: ReadonlyMap<string, Pack>,
    kindOf: (pack: Pack) => number,
    most: number,
  ): [hid: string, place: number][] {
    const counts = new Map<number, number>();
    return [...packs].flatMap(([hid, pack]): [string, number][] => {
      const place = hasSeats(cave) ? (pack.seatIndex ?? 0) : 0;
      const group = hasSeats(cave) ? place : kindOf(pack);
      const count = (counts.get(group) ?? 0) + 1;
      counts.set(group, count);
      return count > most ? [] : [[hid, place]];
    });
  }

  private lay(key: string, prefab: Prefab, point: Point): PackItem {
    const pack = this.take(key, prefab).get(PackItem)!;
    pack.registerLocalPos(point);
    pack.addSelfInMapShow(this.mapType);
    return pack;
  }

  private removePacks(shown: Map<string, Node>, key: string, hids: readonly string[]): void {
    for (const hid of hids) {
      const node = shown.get(hid);
      if (!node) continue;
      shown.delete(hid);
      gd.mapmgr!.cleanMapItems(node);
      mapNodePool.inst.pushNodeByKey(key, node);
    }
  }

  // Thrown

  private onNewPickMoneyPack(pack: NewPack & { type?: guestThrowMoneyType }): void {
    const cave = this.targetOf(pack);
    if (!(cave instanceof MoneyCave)) return;
    const isTea = pack.type === guestThrowMoneyType.drinkOrder;
    const thrower = isTea ? gd.room.tea.getTearOrderByHid(pack.hid)?.drinkGuest : this.throwerOf(pack);
    const target = cave.dropMoneyPos[hasSeats(cave) ? (pack.seatIndex ?? 0) : 0];
    this.throwFrom(thrower, target, moneyFlyPackItem, moneyPack, () => this.resetTableMoneyItem(cave));
  }

  private onNewPickPropPack(pack: NewPack): void {
    const cave = this.targetOf(pack);
    if (!cave) return;
    const target = cave.dropPropPos[hasSeats(cave) ? (pack.seatIndex ?? 0) : 0];
    const flying = this.throwFrom(this.throwerOf(pack), target, propPackItem, propPack, () =>
      this.resetTablePropItem(cave),
    );
    const [good] = cave.propPackMap.get(pack.hid)?.goods ?? [];
    if (good) flying?.get(PropPackItem)?.setProp(good.id);
  }

  /** On the farm only visitors leave something to be seen. */
  private targetOf({ pid, guest }: NewPack): RoomCave | undefined {
    const cave = gd.room.tableCave.findCaveByPid(pid);
    if (cave?.mapType !== this.mapType || (this.mapType === mapModelType.farm && !guest)) return undefined;
    return cave;
  }

  private throwerOf({ hid, guest }: NewPack): string | undefined {
    return guest ? hid : gd.room.orders.getOrderByHid(hid)?.deputyRole;
  }

  /** Without anybody to throw it, it just lies there. */
  private throwFrom(
    thrower: string | undefined,
    target: Point | undefined,
    key: string,
    prefab: Prefab,
    landed: () => void,
  ): Node | undefined {
    const figure = this.figures.findRoleByHid(thrower);
    if (!figure || !target) {
      Logger.w('找不到扔钱得guest位置', thrower);
      landed();
      return undefined;
    }
    const flying = this.take(key, prefab, this.sky);
    flying.position = figure.node.position;
    tween(
      flying,
      to(flightTime, { x: target.x, y: target.y }),
      call(() => {
        mapNodePool.inst.pushNodeByKey(key, flying);
        landed();
      }),
    );
    return flying;
  }

  // Picked up

  private onPickMoeny({ hids, wpos, num, maptype }: DataOf<eEventMap.pickMoneyEvent>): void {
    if (maptype !== this.mapType) return;
    this.removePacks(this.packMap, moneyPackItem, hids);
    if (!wpos) return;
    NodeMgr.instance.mainMutex.flights.flyGlodByWorldPos(
      this.node.toWorld(wpos),
      eCurrencyId.Gold,
      hids.length,
    );
    if (num === 0) return;
    GameAudioMgr.playFarm_M();
    this.onPlayAddNumber(num, wpos);
    this.waitForLabel();
  }

  private onPickProp({ hids, wpos, goods, maptype }: DataOf<eEventMap.pickPropEvent>): void {
    if (maptype !== this.mapType) return;
    this.removePacks(this.propPackMap, propPackItem, hids);
    if (!wpos) return;
    const labels = Object.values(goods).map((good) => ({ ...good, pos: wpos }));
    this.propToastList.push(...labels);
    if (!this.isLabelFresh) this.playPropList();
  }

  /** One label after the other. */
  private playPropList(): void {
    const next = this.propToastList.shift();
    this.isLabelFresh = false;
    if (!next) return;
    this.onPlayAddNumber(next.num, next.pos, next.id);
    this.waitForLabel();
  }

  /** Goods are named when the label before them has risen, also that of the gold which lay with them. */
  private waitForLabel(): void {
    this.isLabelFresh = true;
    this.after(labelPause, this.playPropList);
  }

  private onPlayAddNumber(num: number, { x, y }: Point, goodsId: number = eCurrencyId.Gold): void {
    const label = this.take(popLblPrefab, pickedLabel, this.sky);
    label.place(x, y);
    label.get(popLblUI)!.setNum(num, goodsId);
    label.get(popLblUI)!.playUpTween();
  }
}

const scattered = ({ x, y }: Point): Point => ({
  x: x + random.between(-scatter, scatter),
  y: y + random.between(-scatter, scatter),
});
