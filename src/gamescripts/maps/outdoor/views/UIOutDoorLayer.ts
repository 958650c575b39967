/*
 * Runs the farm map: it hands its atlases and prefabs to MapActiveCtr, then turns news from the
 * farm model, camera moves and player changes into refreshes of the placers and plots. Entering
 * goes through playShow, which updates the model first and then draws from it. Harvests and worker
 * tasks also send goods flying to the store or the bag. The objects on the map live in the static
 * registry of MapActiveCtr, which initialize fills and onDisable empties, unless tempSetActive has
 * asked for a mere pause.
 */
import { BaseNode } from '#cfw/BaseNode';
import { PbPublicSpine } from '#cfw/PbPublicSpine';
import { PoolMgr } from '#cfw/PoolMgr';
import { type Atlas, Node, type Prefab, part, prop } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eCuOutdoorLayer } from '#game/definitions/eCuOutdoorLayer';
import {
  EventMapManagerId,
  EventMapOutDoorId,
  EventPlayerDataId,
  eEventMapMgr,
  eEventMapOutDoor,
  eEventPlayerData,
  eGameGlobalEvnet,
  GameGlobalEventId,
  GlobalEventIds,
} from '#game/definitions/eventIds';
import { farmEditorDefine, mapModelType } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import type { Good } from '#game/definitions/MapTool';
import { WayBack } from '#game/interface/guide/WayBack';
import { NodeMgr } from '#game/interface/NodeMgr';
import { farmLayerMgr } from '#game/maps/layers/farmLayerMgr';
import { BlockInfo } from '#game/maps/outdoor/BlockInfo';
import { eTaskCmd, type GainTask, type Harvest, type OutDoorNews } from '#game/maps/outdoor/outdoorEvents';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { UIFarms } from './areas/UIFarms';
import { UIFishs } from './areas/UIFishs';
import { UIFactory } from './buildings/UIFactory';
import { UIOutdoorSideTile } from './buildings/UIOutdoorSideTile';
import { UIWarehouses } from './buildings/UIWarehouses';
import { FarmSteps } from './FarmSteps';
import { UIBgLayers } from './ground/UIBgLayers';
import { UIBlocks } from './ground/UIBlocks';
import { UIDecorates } from './ground/UIDecorates';
import { MapActiveCtr } from './MapActiveCtr';
import { UIGainNpcRoles } from './workers/UIGainNpcRoles';
import { UISendNpcRoles } from './workers/UISendNpcRoles';

const { isLandMove } = GameMacro;

const width = farmEditorDefine.mapWidth(mapModelType.farm);
const height = farmEditorDefine.mapHeight(mapModelType.farm);

/** So far below a plot's middle its opening glitters. */
const unlockDrop = 44;
/** Seconds until late things have found their place, too. */
const reloadTime = 0.5;

/** The farm's map: its lands, and everybody who works there. */
export class UIOutDoorLayer extends BaseNode {
  /** Crops: of the beds, and all others. */
  @prop landAtals: Atlas[] = [];
  /**
   * Their names must be the kinds that MapActiveCtr asks for, since setStPrefabs files them by
   * name.
   */
  @prop pbs: Prefab[] = [];
  @prop atlasDecorator: Atlas | null = null;
  @part() bg!: Node;
  @part({ open: true }) layer_1!: Node;
  @part(farmLayerMgr) nodeLayer!: farmLayerMgr;
  @part(UIBgLayers) objBgLayers!: UIBgLayers;
  @part(UIDecorates) objDecorates!: UIDecorates;
  @part(UIWarehouses) objWarehouses!: UIWarehouses;
  @part(UIBlocks) objBlocks!: UIBlocks;
  @part(UIFishs) objFishs!: UIFishs;
  @part(UIFarms) objFarms!: UIFarms;
  @part(UIGainNpcRoles) objGainRoles!: UIGainNpcRoles;
  @part(UISendNpcRoles) objSendRoles!: UISendNpcRoles;
  @part(UIOutdoorSideTile) objSideTile!: UIOutdoorSideTile;
  @part(UIFactory) objFactory!: UIFactory;

  /** Only a mini-game hides the map for a while. */
  toDestroy = true;
  /**
   * Indexed by the values of eCuOutdoorLayer and filled by getChildLayer.
   */
  private readonly m_layers: Node[] = [];
  private readonly steps = new FarmSteps();
  private readonly wayBack = new WayBack(this, () => this.steps.leadBack());

  constructor() {
    super();
    this.enableSUpdate = true;
  }

  get bgLayer(): Node {
    return this.bg;
  }

  // Coming and going

  override initialize(): void {
    // The registry has to be filled before any placer runs, as creating an object looks up its
    // prefab there.
    MapActiveCtr.outdoor = this;
    MapActiveCtr.landAtlas = this.landAtals;
    MapActiveCtr.setStPrefabs(this.pbs);
    this.transMapLayer();
    // Layers are made in rising order, so that each is inserted right behind the one before it.
    // The loop stops short of Over.
    for (let index = 0; index < eCuOutdoorLayer.Over; index++) this.getChildLayer(index);
    // Visitors and what the restaurant has here lie over the buildings and under what flies.
    this.nodeLayer.node.index = this.getChildLayer(eCuOutdoorLayer.NpcRole).index;
  }

  /**
   * Returns the same node for the same index and makes it on first demand, so callers need not
   * know whether the layer exists.
   */
  getChildLayer(index: number): Node {
    const known = this.m_layers[index];
    if (known) return known;
    const layer = new Node(`outdoor_layer${index}`);
    this.layer_1.insert(layer, index);
    this.m_layers[index] = layer;
    return layer;
  }

  override onEnable(): void {
    super.onEnable();
    // Set again on each enabling, because a pause through tempSetActive leaves it false and the
    // next real closing must clean up.
    this.toDestroy = true;
    const { outDoor } = gd.map;
    this.hearModel(outDoor, EventMapOutDoorId, (news) => this.farmNews(news));
    this.hearModel(gd.mapmgr!, EventMapManagerId, ({ code }) => this.cameraMoved(code));
    this.hearModel(gd.player, EventPlayerDataId, ({ code }) => {
      // Of the player's data only the stars matter here: _freshHCDXGRole compares them with a
      // limit, and the plots are refreshed along with it.
      if (code !== eEventPlayerData.Star) return;
      this.objBlocks.freshActive();
      this._freshHCDXGRole();
    });
    this.hear(GameGlobalEventId, ({ code }) => {
      if (code !== eGameGlobalEvnet.GuideStep) return;
      this.steps.checkAll();
      this.wayBack.wait();
    });
  }

  override onDisable(): void {
    super.onDisable();
    // False when tempSetActive hides the map: the registry is then kept, so the same objects are
    // there when it comes back.
    if (!this.toDestroy) return;
    // Lowered at once, so that a second disabling does not clear the registry again.
    this.toDestroy = false;
    gd.map?.outDoor.freshOutdoorBlocks();
    MapActiveCtr.clearAll();
    // The window manager is just hiding the map.
    const { mainMutex } = NodeMgr.instance;
    NodeMgr.instance.after(0, () => mainMutex.destroyMapOutDoors());
  }

  /** Who loses the session in a mini-game leaves a hidden map behind. */
  override onDestroy(): void {
    // Clears only while this map is still the registered one. After a normal closing outdoor is
    // already undefined, and if another map has registered itself since, its objects must not be
    // dropped.
    if (MapActiveCtr.outdoor === this) MapActiveCtr.clearAll();
    super.onDestroy();
  }

  initLoad(cameraPoint: number): void {
    // The camera manager gets its map node before resetCamera announces the size and the starting
    // point.
    NodeMgr.instance.cameraMgr!.setMapNode(this.node, width, height);
    this.resetCamera(cameraPoint);
  }

  resetCamera(cameraPoint: number): void {
    this.emitCenterEvent(GlobalEventIds.CameraReset, { width, height, cameraPoint });
    gd.mapmgr!.registerOriginPoint(this.node.worldPosition, mapModelType.farm);
  }

  loadComplete(): void {
    this.steps.checkAll();
    this.showComplete?.();
  }

  /**
   * Showing takes the full path through playShow, so whatever changed in the meantime is drawn.
   */
  tempSetActive(active: boolean): void {
    if (active) {
      this.playShow();
      return;
    }
    // Must come before the node is deactivated, since onDisable reads it to decide between a pause
    // and the end of the map.
    this.toDestroy = false;
    this.setCActive(false);
  }

  override playShow(): void {
    this.setCActive(true);
    GameAudioMgr.playBGMYard();
    this.nodeLayer.freshMapItem();
    // The model's plots are brought up to date before freshAll draws from them. Sorting by depth
    // comes last, when the objects to be sorted are in place.
    gd.map.outDoor.freshOutdoorBlocks();
    this.freshAll();
    this.nodeLayer.freshAllZindex();
    this.after(reloadTime, () => this.nodeLayer.freshAllZindex());
  }

  // What is shown

  private _reverseParsingActive(): void {
    if (!this.isInit) return;
    // objSendRoles is not among them: it is driven by startMove and by scheduleUpdate instead of
    // by what the camera sees.
    const placers = [
      this.objBgLayers,
      this.objDecorates,
      this.objWarehouses,
      this.objBlocks,
      this.objFishs,
      this.objFarms,
      this.objGainRoles,
      this.objFactory,
    ];
    for (const placer of placers) placer.freshActive();
    this._freshHCDXGRole();
  }

  private cameraMoved(code: number): void {
    // A quick move refreshes the ground alone; the full pass over all placers is left to the
    // ordinary move below.
    if (code === eEventMapMgr.CameraQuickMove) this.objBgLayers.freshActive();
    if (code !== eEventMapMgr.CameraMove) return;
    this._reverseParsingActive();
    this.steps.checkSwing();
    this.steps.checkVines();
  }

  override scheduleUpdate(): void {
    this.objFactory.comScheduleUpdate();
    this.objSendRoles.comScheduleUpdate();
  }

  /**
   * The figure is shown only if its place is on the screen and the player has enough stars. With a
   * limit of 20, 19 stars hide it and 20 show it.
   */
  private _freshHCDXGRole(): void {
    if (!gd.map.outDoor.isInit) return;
    const { hcdxg } = gd.config.outdoorMapData.other_people;
    if (!MapActiveCtr.isSeen(hcdxg) || gd.player.stars < gd.config.gameConfig.merge2GameLimit) {
      MapActiveCtr.recoveryHCDXGRole();
      return;
    }
    const made = MapActiveCtr.getCreateHCDXGRole(this.getChildLayer(eCuOutdoorLayer.NpcRole));
    // Data is set once only, because recovery merely hides the figure and it keeps what it was
    // given.
    if (made.create) made.obj.setData(hcdxg);
  }

  private _freshLandBlock(landId: number, blockId: number): void {
    // The record is refreshed before the view, which would otherwise draw the old state. Plots of
    // the pond and the animal farm are left to their area, and the call is skipped while that area
    // does not exist.
    gd.map.outDoor.getAreaBlock(landId, blockId)?.fresh();
    if (landId === GameMacro.LandIds.Yutang) MapActiveCtr.fishPond?.createBlock(blockId);
    else if (landId === GameMacro.LandIds.Yangzhichang) MapActiveCtr.farm?.createBlock(blockId);
    else this.redraw(blockId);
  }

  /** One that is off the screen stays there. */
  private redraw(blockId: number): void {
    const block = MapActiveCtr.getBlock(blockId);
    if (block?.node.active) block.freshActive();
  }

  // What the farm tells

  private farmNews(news: OutDoorNews): void {
    switch (news.code) {
      case eEventMapOutDoor.FreshOutDoor:
        this.freshAll();
        break;
      case eEventMapOutDoor.FreshBlockInfo:
        this._freshLandBlock(news.landId, news.blockId);
        break;
      case eEventMapOutDoor.UnlockBlock:
        this.unlocked(news.landId, news.blockId);
        break;
      case eEventMapOutDoor.GainOperator:
        this.harvested(news);
        break;
      case eEventMapOutDoor.GainNpcTask:
        this.workerTask(news.task);
        break;
      case eEventMapOutDoor.GainNpcTaskReset:
        this.objGainRoles.playGainSit(news.task.landId);
        // Where isLandMove does not hold, the worker is also placed anew, this time for the land
        // as a whole, without a plot.
        if (!isLandMove(news.task.landId)) this.objGainRoles.setGainPosition(news.task.landId);
        break;
      case eEventMapOutDoor.SendNpcMove:
        this.objSendRoles.startMove(news.npc_move);
        break;
      case eEventMapOutDoor.FactoryNpcMove:
        this.objFactory.startMove(news.npc_move);
        break;
    }
  }

  /** After a lost connection or a mini-game there may be new records, and what is on the map shows them. */
  private freshAll(): void {
    this._reverseParsingActive();
    // Covers plots that were already standing, after the placers have had their pass. Inactive
    // ones are passed over.
    for (const { node, blockId } of MapActiveCtr.stBlocks) if (node.active) this.redraw(blockId);
    MapActiveCtr.fishPond?.freshActive();
    MapActiveCtr.farm?.freshActive();
  }

  private unlocked(landId: number, blockId: number): void {
    this._freshLandBlock(landId, blockId);
    // The effect plays only for a plot that is registered; one that was never created for the
    // screen opens without it.
    if (MapActiveCtr.getBlock(blockId)) this._landBlockUnlockEffect2(landId, blockId);
    const next = gd.map.outDoor.getLandArea(landId)?.nextBlockId;
    if (next) this.redraw(next);
    if (landId === GameMacro.LandIds.Yutang) MapActiveCtr.fishPond?.freshTexts();
    else if (landId === GameMacro.LandIds.Yangzhichang) MapActiveCtr.farm?.freshTexts();
  }

  private _landBlockUnlockEffect2(landId: number, blockId: number): void {
    const { x, y } = MapActiveCtr.getBlockVec({ landId, blockId, isMap: true });
    const node = PoolMgr.instance.getPublicSpine(this.getChildLayer(eCuOutdoorLayer.Blocks));
    // Places the effect below the middle: a plot at y 500 gets it at 456.
    node.place(x, y - unlockDrop);
    // Given to the animation as its end callback, so the borrowed spine returns to the pool and
    // must not be used after that.
    const done = (): void => PoolMgr.instance.putPublicSpine(node);
    node
      .get(PbPublicSpine)!
      .setSkeletonOnece(GameMacro.resSpineOutDoorUrl('shengji_2'), 'idle', undefined, done);
  }

  /** The player has harvested: goods for the workshop fly to the store, all others into the bag. */
  private harvested({ landId, blockId, cropid, byWorker }: Harvest): void {
    const products = BlockInfo.getProdcuts(cropid);
    // A worker's harvest goes to the store entirely; otherwise each product is judged by itself.
    // If a crop gives two goods and only one can be worked, that one flies to the store and the
    // other into the bag.
    const stored = products.filter(({ id }) => byWorker || gd.config.isSeedProductCanWork(id));
    const others = products.filter((good) => !stored.includes(good));
    this.flyToStore(landId, blockId, stored);
    this.flyToBag(landId, blockId, others);
    this._freshLandBlock(landId, blockId);
    this.steps.checkNewSeed();
  }

  private workerTask({ cmd, landId, blockId = 0, duration = 0, products = [] }: GainTask): void {
    // Read before the delay, because the plot is refreshed when the time is up and its crop may be
    // gone by then.
    const harvest = this.productsOf(landId, blockId);
    if (isLandMove(landId)) this.objGainRoles.playGainWork(landId);
    else this.objGainRoles.setGainPosition(landId, blockId);
    this.after(duration, () => {
      this._freshLandBlock(landId, blockId);
      // AutoGain sends the crop's own products, noted above, to the store. Any other command puts
      // the products named in the task into the bag, and may bring the tutorial forward.
      if (cmd === eTaskCmd.AutoGain) this.flyToStore(landId, blockId, harvest);
      else {
        this.flyToBag(landId, blockId, products);
        this.steps.checkNewSeed();
      }
    });
  }

  private productsOf(landId: number, blockId: number): Good[] {
    // A missing plot, or one without a crop id, is looked up as crop 0.
    return BlockInfo.getProdcuts(gd.map.outDoor.getAreaBlock(landId, blockId)?.cropid ?? 0);
  }

  private flyToStore(landId: number, blockId: number, goods: readonly Good[]): void {
    // Map coordinates here, as against flyToBag, which needs interface coordinates because its
    // flight is shown by the main window's flights and not on the map.
    const from = MapActiveCtr.getBlockVec({ landId, blockId, isMap: true });
    this.objSideTile.startAggreStyle(from, landId, goods);
  }

  private flyToBag(landId: number, blockId: number, goods: readonly Good[]): void {
    if (goods.length === 0) return;
    const from = MapActiveCtr.getBlockVec({ landId, blockId, isUI: true });
    NodeMgr.instance.mainMutex.flights.showGoodsAggreStyle(from, goods);
  }

  // The tutorial

  guideL10Check(): void {
    this.steps.checkFirstHarvest();
  }
}
