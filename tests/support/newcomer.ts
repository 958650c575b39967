// A new player with eyes and hands: follows the finger and the board, and otherwise does what lies at hand.
import type { BaseNode } from '#cfw/BaseNode';
import { taskTargetType } from '#content/tables/progress/targets';
import { engine, Layer, type Node, random, view } from '#engine';
import { settled } from '#engine/headless/fakeAssets';
import { tap } from '#engine/headless/finger';
import { gd } from '#game/data/DataDrive';
import { eJumpType } from '#game/definitions/eJumpType';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PbMapBlock_Base } from '#game/maps/outdoor/views/blocks/PbMapBlock_Base';
import { MapActiveCtr } from '#game/maps/outdoor/views/MapActiveCtr';
import { MoneyCave } from '#game/restaurant/facilities/MoneyCave';
import { FoodTableUI } from '#game/restaurant/views/dining/FoodTableUI';
import { GuestTableUI } from '#game/restaurant/views/dining/GuestTableUI';
import { GuestUI } from '#game/restaurant/views/guest/GuestUI';
import { DrumUI } from '#game/restaurant/views/services/DrumUI';
import type { RulesGame } from './rulesGame';

/** The node of the name that lies above all others, if it is to be seen. */
export function seen(name: string, root: Node = engine.root): Node | undefined {
  if (!root.active) return undefined;
  if (root.name === name) return root;
  for (const child of root.children.toReversed()) {
    const found = seen(name, child);
    if (found) return found;
  }
  return undefined;
}

const firstSeen = (names: readonly string[], root: Node): Node | undefined =>
  names.map((name) => seen(name, root)).find(Boolean);

/** What windows are opened for: the first of these that is to be seen is pressed. */
const wishes = ['node_get', 'btn_get', 'node_tips', 'btn_Get', 'btn_hire', 'btn_leveUp', 'btn_sure'];

/** What some windows are there for besides. Hats bring the experience that the next level takes. */
const wishesOf: Readonly<Record<string, readonly string[]>> = {
  UITarget: ['node_btn', 'node_go'],
  UIStaffManage: [...wishes, 'btn_add'],
};

/** Looks without anything to do until a player closes a window, and until the board is asked. */
const patience = { finger: 4, window: 8, board: 12 };

export class Newcomer {
  /** What was tapped, with the tutorial's step and the main task then. Says where a player got stuck. */
  readonly deeds: string[] = [];
  /** Looks in which nobody said what to do. */
  private idle = 0;

  constructor(
    private readonly game: RulesGame,
    /** Taps twice, and now and then anywhere. */
    private readonly isImpatient = false,
  ) {}

  /** Looks at the screen once, and does what a player would do then. */
  async act(): Promise<void> {
    if (this.isImpatient && random.next() < 0.25)
      tap({ x: random.between(0, view.width), y: random.between(0, view.height) });
    if (await this.followFinger()) {
      this.idle = 0;
      return;
    }
    this.idle += 1;
    if (await this.useWindow()) return;
    const board = this.idle > patience.board && seen('btn_target');
    if (board) {
      this.idle = 0;
      await this.tap(board);
    } else if (NodeMgr.instance.mainMutex.isOutDoor) await this.tendFields();
    else await this.lookAfterGuests();
    await this.pass(0.5);
  }

  private async pass(seconds: number): Promise<void> {
    for (let left = seconds; left > 0; left -= 0.25) {
      await settled();
      this.game.run(0.25);
    }
  }

  private async tap(node: Node, what = node.name): Promise<void> {
    const line = `${gd.guide.curGuideStep} ${gd.task.main.mainTaskId} ${what}`;
    if (this.deeds.at(-1) !== line) this.deeds.push(line);
    const { x, y, width, height } = node.worldBounds;
    const centre = { x: x + width / 2, y: y + height / 2 };
    const place = node.layer === Layer.Map ? NodeMgr.instance.cameraMgr!.camera.toView(centre) : centre;
    tap(place);
    if (this.isImpatient) tap(place);
    await this.pass(0.5);
  }

  /** Brings a place of the map into the middle, and taps it. */
  private async reach(node: Node, what: string): Promise<void> {
    const camera = NodeMgr.instance.cameraMgr!;
    const { x, y } = camera.mapPointAt(node);
    camera.setCamera(x * camera.mapScale, y * camera.mapScale);
    await this.pass(0.25);
    if (node.isRunning) await this.tap(node, what);
  }

  // What the game says

  private async followFinger(): Promise<boolean> {
    const [story, step, finger] = ['UIPlot', 'UIGuideInfo', 'UIImportShow'].map((name) => seen(name));
    if (story) await this.tap(seen('btn_next', story)!, 'story');
    else if (step) {
      const next = firstSeen(['btnMask', 'btn_shengyu', 'btn_next'], step);
      if (next) await this.tap(next, 'step');
      else await this.pass(0.25);
    } else if (finger) await this.tap(seen('node_btn', finger)!, 'finger');
    return Boolean(story ?? step ?? finger);
  }

  /** Presses what a window is there for; one that offers nothing is closed. */
  private async useWindow(): Promise<boolean> {
    const { firstMutex, secondMutex } = NodeMgr.instance;
    const panels = [secondMutex.curPanel, firstMutex.curPanel] as (BaseNode | null)[];
    const window = panels.find((panel) => panel?.isValid)?.node;
    if (!window) return false;
    const names = wishesOf[window.name] ?? wishes;
    const seed = window.name === 'UIPlant' && seen('lab_UseNum', window) && seen('PbPlantItem', window);
    const wish = this.idle < patience.window && (seed || firstSeen(names, window));
    // The finger may still be on its way.
    const button = wish || (this.idle > patience.finger && seen('icon_gb', window));
    if (button) await this.tap(button, `${window.name} ${button.name}`);
    else await this.pass(0.5);
    return true;
  }

  // What lies at hand

  private async lookAfterGuests(): Promise<void> {
    if (gd.guide.guideActive) return;
    const guest = engine.root.getAll(GuestUI).find(({ role, actionNode }) => role && actionNode.active);
    if (guest) await this.reach(guest.bubble, 'guest');
    const pass = engine.root.getAll(FoodTableUI).find(({ sendFoodBtn }) => sendFoodBtn.node.active);
    if (pass) await this.reach(pass.sendFoodBtn.node, 'dish');
    const drum = engine.root.getAll(DrumUI)[0];
    const isDrumming = gd.config.task[gd.task.main.mainTaskId ?? 0]?.go === eJumpType.MapDrum;
    for (let beat = 0; drum && isDrumming && beat < 3; beat++) await this.reach(drum.clickBtn.node, 'drum');
    for (const { cave, pickMoneyBtn, cleanBtn } of engine.root.getAll(GuestTableUI)) {
      if (!(cave instanceof MoneyCave)) continue;
      if (cave.checkNeedClean()) await this.reach(cleanBtn!.node, 'heap');
      if (cave.checkMoneyPack()) await this.reach(pickMoneyBtn.node, 'money');
    }
  }

  /** Empties the barns, harvests, takes new land, and sows where nothing grows or the board wants something else. */
  private async tendFields(): Promise<void> {
    const land = [1, 2, 3, 4].find((id) => gd.map.outDoor.getWareHouseData(id).length > 0);
    const barn = land && MapActiveCtr.getWareHouse(land);
    if (barn) {
      await this.reach(barn.clickRect.node, 'barn');
      return;
    }
    const isToSow = gd.config.task[gd.task.main.mainTaskId ?? 0]?.target === taskTargetType.plant;
    const blocks = engine.root.getAll(PbMapBlock_Base).filter(({ blockInfo }) => blockInfo);
    const block =
      (isToSow && blocks.find(({ blockInfo }) => blockInfo!.isUnlock)) ||
      blocks.find(({ blockInfo }) => blockInfo!.isCanHarvest) ||
      blocks.find(({ blockInfo }) => !blockInfo!.isUnlock && blockInfo!.isCanUnlock) ||
      blocks.find(({ blockInfo }) => blockInfo!.isUnlock && !blockInfo!.isHasCrop);
    if (block) await this.reach(block.btnClick.node, 'field');
  }
}
