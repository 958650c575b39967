/*
 * Holds the registry of everything placed on the outdoor map: callers ask by kind and key and get
 * either the object already registered or a fresh one taken from a pool or built from a prefab.
 * All state is static, so it serves one map at a time. Prefabs must be registered through
 * setStPrefabs before anything is created, and a created object stays registered until it is
 * recovered or clearAll drops everything. The single areas and buildings sit in their own fields
 * and are hidden, not pooled, while decoration sprites and spines are borrowed from PoolMgr. The
 * remaining helpers test visibility and work out plot positions.
 */
import type { BaseNode } from '#cfw/BaseNode';
import { CustomNodePool } from '#cfw/CustomNodePool';
import { Logger } from '#cfw/Logger';
import { PbPublicSpine } from '#cfw/PbPublicSpine';
import { PbResSprite } from '#cfw/PbResSprite';
import { PoolMgr } from '#cfw/PoolMgr';
import { type Atlas, Layer, type Node, type Picture, type Point, type Prefab, view } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eCuOutdoorLayer } from '#game/definitions/eCuOutdoorLayer';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import type { PbMapAreaFarm } from './areas/PbMapAreaFarm';
import type { PbMapAreaFishPond } from './areas/PbMapAreaFishPond';
import type { PbMapBlock_Base } from './blocks/PbMapBlock_Base';
import type { PbFactory } from './buildings/PbFactory';
import type { PbMapWarehouse } from './buildings/PbMapWarehouse';
import type { UIOutDoorLayer } from './UIOutDoorLayer';
import type { PbFactoryRole } from './workers/PbFactoryRole';
import type { PbHCDXGRole } from './workers/PbHCDXGRole';
import type { PbLandGainRole } from './workers/PbLandGainRole';
import type { PbLandSendRole } from './workers/PbLandSendRole';

/** What belongs to a tile of the ground. */
enum eOutDoorAllType {
  Image = 1,
  Spine = 2,
  Public_Image = 3,
  Public_Spine = 4,
  Block = 5,
}

const { SeedType, isSeedCommon } = GameMacro;

/** The kinds of plots, in the order in which `stBlocks` lists them. */
const blockKinds = ['PbMapBlock_C', 'PbMapBlock_T', 'PbMapBlock_R', 'PbMapBlock_S'] as const;
type BlockKind = (typeof blockKinds)[number];

/**
 * Several seed types share one plot prefab. The Record type makes the compiler demand an entry for
 * each SeedType, so a new type cannot be added without choosing its kind here.
 */
const kindOfSeed: Record<GameMacro.SeedType, BlockKind> = {
  [SeedType.Common]: 'PbMapBlock_C',
  [SeedType.Water]: 'PbMapBlock_C',
  [SeedType.FruitLand]: 'PbMapBlock_C',
  [SeedType.FruitTree]: 'PbMapBlock_T',
  [SeedType.Rattan]: 'PbMapBlock_R',
  [SeedType.FruitRattan]: 'PbMapBlock_R',
  [SeedType.Fish]: 'PbMapBlock_S',
  [SeedType.Poultry]: 'PbMapBlock_S',
};

/** `create`: the thing is new, and has still to be told what it shows. */
export interface Created<T> {
  create: boolean;
  obj: T;
}

/** Where somebody wants to know a plot: on the screen, on the map, or in the interface, from its middle. */
export interface BlockPlace {
  /**
   * Read by getBlockVec only when the plot is not registered, to tell the fish pond and the animal
   * farm from ordinary land.
   */
  landId: number;
  blockId: number;
  /**
   * The three flags are tested in the order isWorld, isMap, isUI, and the first one set wins for a
   * registered plot. With none set the answer is (0, 0).
   */
  isWorld?: boolean;
  isMap?: boolean;
  isUI?: boolean;
}

/** Everything that stands on the farm's map is made, found, reused and dropped here. */
export class MapActiveCtr {
  static readonly eOutDoorNewLayer = eCuOutdoorLayer;
  static readonly eOutDoorAllType = eOutDoorAllType;

  static outdoor: UIOutDoorLayer | undefined;
  /** Of what grows in beds, and of everything else. */
  static landAtlas: Atlas[] = [];
  /**
   * Keyed by prefab name. The same string is the kind used for the pool, for the registry and for
   * getByName on the created node, so all of these have to agree.
   */
  static readonly st_Prefabs = new Map<string, Prefab>();
  static readonly st_NodePools = new Map<string, CustomNodePool>();
  /** By kind and key. */
  static readonly st_Objs = new Map<string, Map<string, BaseNode>>();
  static readonly _resImages = new Map<string, PbResSprite>();
  static readonly _decorateSpines = new Map<string, PbPublicSpine>();
  /** How often the ground has been laid anew. */
  static opt_index = 0;

  private static m_fishPond: PbMapAreaFishPond | undefined;
  private static m_farm: PbMapAreaFarm | undefined;
  private static m_factory: PbFactory | undefined;
  private static m_roleHCDXG: PbHCDXGRole | undefined;

  static get fishPond(): PbMapAreaFishPond | undefined {
    return MapActiveCtr.m_fishPond;
  }
  static get farm(): PbMapAreaFarm | undefined {
    return MapActiveCtr.m_farm;
  }
  static get factory(): PbFactory | undefined {
    return MapActiveCtr.m_factory;
  }
  static get roleHCDXG(): PbHCDXGRole | undefined {
    return MapActiveCtr.m_roleHCDXG;
  }

  static setStPrefabs(prefabs: readonly Prefab[]): void {
    for (const prefab of prefabs) MapActiveCtr.st_Prefabs.set(prefab.name, prefab);
    Logger.i('MapActiveCtr setStPrefabs ', [...MapActiveCtr.st_Prefabs.keys()]);
  }

  // By kind and key

  private static pool(kind: string): CustomNodePool {
    // Pools come into being on first use, whether that is a take or a return, so no kind has to be
    // announced beforehand.
    const pool = MapActiveCtr.st_NodePools.get(kind) ?? new CustomNodePool(kind);
    MapActiveCtr.st_NodePools.set(kind, pool);
    return pool;
  }

  /**
   * Keys are turned into strings, so 12 and '12' reach the same object. T is only asserted, not
   * checked: the caller must name the kind that belongs to the type.
   */
  private static find<T extends BaseNode>(kind: string, key: number | string): T | undefined {
    return MapActiveCtr.st_Objs.get(kind)?.get(String(key)) as T | undefined;
  }

  /**
   * A registered object is returned as it stands, and the given parent is then ignored. Otherwise
   * a pooled node is preferred over building one, and a kind without a registered prefab throws
   * once its pool has nothing to give.
   */
  private static getCreate<T extends BaseNode>(kind: string, key: number | string, parent: Node): Created<T> {
    const known = MapActiveCtr.find<T>(kind, key);
    if (known) return { create: false, obj: known };
    const node = MapActiveCtr.pool(kind).get() ?? MapActiveCtr.st_Prefabs.get(kind)!.create();
    parent.append(node);
    const obj = node.getByName(kind) as T;
    // Runs for pooled nodes as well as new ones, after the node has its parent. Registration
    // follows, so a lookup of the same key during setupUi still finds nothing.
    obj.setupUi();
    const objects = MapActiveCtr.st_Objs.get(kind) ?? new Map<string, BaseNode>();
    MapActiveCtr.st_Objs.set(kind, objects.set(String(key), obj));
    return { create: true, obj };
  }

  /**
   * Does nothing for an unknown key, so calling it twice is harmless. The entry is removed before
   * the node enters the pool; otherwise the old key would still lead to a node that may be handed
   * out under another key.
   */
  private static recover(kind: string, key: number | string): void {
    const obj = MapActiveCtr.find(kind, key);
    if (!obj) return;
    MapActiveCtr.st_Objs.get(kind)!.delete(String(key));
    obj.resetClear();
    MapActiveCtr.pool(kind).put(obj.node);
  }

  // Plots

  private static kindOf(blockId: number): BlockKind | undefined {
    // Yields undefined for a plot without a grid row, and the plot methods below then do nothing
    // or return undefined.
    const row = gd.config.getGrid(blockId);
    return row && kindOfSeed[row.seedType as GameMacro.SeedType];
  }

  static getCreateBlock(blockId: number, parent: Node): Created<PbMapBlock_Base> | undefined {
    const kind = MapActiveCtr.kindOf(blockId);
    return kind && MapActiveCtr.getCreate(kind, blockId, parent);
  }

  static getBlock(blockId: number): PbMapBlock_Base | undefined {
    const kind = MapActiveCtr.kindOf(blockId);
    return kind && MapActiveCtr.find(kind, blockId);
  }

  /**
   * The kind is worked out again from the config, so a plot's seed type must be the same here as
   * when it was created, or the lookup goes to the wrong kind.
   */
  static recoveryBlock(blockId: number): void {
    const kind = MapActiveCtr.kindOf(blockId);
    if (kind) MapActiveCtr.recover(kind, blockId);
  }

  /**
   * Builds a new array on each read, so a caller may create or recover plots while looping over
   * it. Plots whose node is inactive are included.
   */
  static get stBlocks(): PbMapBlock_Base[] {
    return blockKinds.flatMap((kind) => [
      ...((MapActiveCtr.st_Objs.get(kind)?.values() ?? []) as Iterable<PbMapBlock_Base>),
    ]);
  }

  // Workers and stores

  static getCreateGainRole(landId: number, parent: Node): Created<PbLandGainRole> {
    return MapActiveCtr.getCreate('PbLandGainRole', landId, parent);
  }
  static getGainRole(landId: number): PbLandGainRole | undefined {
    return MapActiveCtr.find('PbLandGainRole', landId);
  }
  /**
   * Hides the worker but leaves it registered. The next getCreateGainRole therefore reports
   * create: false, and since getCreate does not call show, the caller has to make it visible
   * again.
   */
  static recoveryGainRole(landId: number): void {
    MapActiveCtr.getGainRole(landId)?.hide();
  }
  static getCreateSendRole(landId: number, parent: Node): Created<PbLandSendRole> {
    return MapActiveCtr.getCreate('PbLandSendRole', landId, parent);
  }
  static getCreateFactoryRole(key: string, parent: Node): Created<PbFactoryRole> {
    return MapActiveCtr.getCreate('PbFactoryRole', key, parent);
  }
  static getCreateWarehouse(landId: number, parent: Node): Created<PbMapWarehouse> {
    return MapActiveCtr.getCreate('PbMapWarehouse', landId, parent);
  }
  static getWareHouse(landId: number): PbMapWarehouse | undefined {
    return MapActiveCtr.find('PbMapWarehouse', landId);
  }
  /**
   * Unlike the worker above, the warehouse really returns to its pool, so the next
   * getCreateWarehouse reports create: true and it must be given its data again.
   */
  static recoveryWarehouse(landId: number): void {
    MapActiveCtr.recover('PbMapWarehouse', landId);
  }

  // What there is only one of

  private static single<T extends BaseNode>(known: T | undefined, kind: string, parent: Node): Created<T> {
    // Builds from the prefab only when nothing is known yet. It does not remember the result, so
    // each caller must store obj in its own field.
    const obj = known ?? (MapActiveCtr.st_Prefabs.get(kind)!.create().getByName(kind) as T);
    if (!known) {
      parent.append(obj.node);
      obj.setupUi();
    }
    // Needed for a known object too, because the recovery methods of these singles only hide it.
    obj.show();
    return { create: !known, obj };
  }

  static getCreateFishPond(parent: Node): Created<PbMapAreaFishPond> {
    const made = MapActiveCtr.single(MapActiveCtr.m_fishPond, 'PbMapAreaFishPond', parent);
    MapActiveCtr.m_fishPond = made.obj;
    return made;
  }
  static getCreateFarm(parent: Node): Created<PbMapAreaFarm> {
    const made = MapActiveCtr.single(MapActiveCtr.m_farm, 'PbMapAreaFarm', parent);
    MapActiveCtr.m_farm = made.obj;
    return made;
  }
  static getCreateFactory(parent: Node): Created<PbFactory> {
    const made = MapActiveCtr.single(MapActiveCtr.m_factory, 'PbFactory', parent);
    MapActiveCtr.m_factory = made.obj;
    return made;
  }
  static getCreateHCDXGRole(parent: Node): Created<PbHCDXGRole> {
    const made = MapActiveCtr.single(MapActiveCtr.m_roleHCDXG, 'PbHCDXGRole', parent);
    MapActiveCtr.m_roleHCDXG = made.obj;
    return made;
  }
  static recoveryFishPond(): void {
    MapActiveCtr.m_fishPond?.hide();
  }
  static recoveryFarm(): void {
    MapActiveCtr.m_farm?.hide();
  }
  static recoveryFactory(): void {
    MapActiveCtr.m_factory?.hide();
  }
  static recoveryHCDXGRole(): void {
    MapActiveCtr.m_roleHCDXG?.hide();
  }

  // Decorations

  static getResImage(key: string, parent: Node): Created<PbResSprite> {
    const known = MapActiveCtr._resImages.get(key);
    if (known) return { create: false, obj: known };
    const obj = PoolMgr.instance.getPublicResSprite(parent)!.get(PbResSprite)!;
    // The node comes from PoolMgr and not from a pool of this class, so its layer is set each time
    // one is taken.
    obj.node.layer = Layer.Map;
    MapActiveCtr._resImages.set(key, obj);
    return { create: true, obj };
  }
  static getRImage(key: string): PbResSprite | undefined {
    return MapActiveCtr._resImages.get(key);
  }
  static recoveryResImage(key: string): void {
    PoolMgr.instance.putPublicResSprite(MapActiveCtr._resImages.get(key)?.node);
    // With the entry gone, the next getResImage for this key reports create: true, which tells the
    // caller to choose the picture anew.
    MapActiveCtr._resImages.delete(key);
  }

  static getDecorateSpine(key: string, parent: Node): Created<PbPublicSpine> {
    const known = MapActiveCtr._decorateSpines.get(key);
    if (known) return { create: false, obj: known };
    const obj = PoolMgr.instance.getPublicSpine(parent).get(PbPublicSpine)!;
    obj.setupUi();
    obj.node.layer = Layer.Map;
    // Clears any rotation a reused spine might still carry.
    obj.node.angle = 0;
    MapActiveCtr._decorateSpines.set(key, obj);
    return { create: true, obj };
  }
  static getSSpine(key: string): PbPublicSpine | undefined {
    return MapActiveCtr._decorateSpines.get(key);
  }
  static recoveryDecorateSpine(key: string): void {
    PoolMgr.instance.putPublicSpine(MapActiveCtr._decorateSpines.get(key)?.node);
    MapActiveCtr._decorateSpines.delete(key);
  }

  static getCropFrame(blockId: number, frame: string): Picture | undefined {
    // Common seeds take their frame from the first atlas, all others from the second. After
    // clearAll the list is empty and the result is undefined.
    const seedType = gd.config.getGrid(blockId)?.seedType as GameMacro.SeedType;
    return MapActiveCtr.landAtlas[isSeedCommon(seedType) ? 0 : 1]?.frame(frame) ?? undefined;
  }

  // Places

  /** Whether any of a rectangle of the map is to be seen, by its middle and half its size. */
  static isScreenRect(x: number, y: number, halfWidth: number, halfHeight: number): boolean {
    // Half the view is divided by the scale to get map units. With a view 1000 wide and a scale of
    // 2 it reaches 250 from the camera: a rectangle 300 away with half width 60 gives 240 and is
    // seen, one with half width 50 gives 250 and is not, as merely touching the edge does not
    // count.
    const { cameraVec, mapScale } = NodeMgr.instance.cameraMgr!;
    return (
      Math.abs(cameraVec.x - x) - halfWidth < view.width / (2 * mapScale) &&
      Math.abs(cameraVec.y - y) - halfHeight < view.height / (2 * mapScale)
    );
  }

  /** The same for a record of the layout. */
  static isSeen({ p, size }: { p: Point; size: { w: number; h: number } }): boolean {
    return MapActiveCtr.isScreenRect(p.x, p.y, size.w / 2, size.h / 2);
  }

  /**
   * A plot without a layout record yields (0, 0), which a caller cannot tell from a real position
   * there.
   */
  static getLandBlockMapVec(blockId: number): Point {
    return gd.config.outdoorMapData.blocks[blockId]?.p ?? { x: 0, y: 0 };
  }

  /**
   * A registered plot answers for itself. For any other the position is derived from the layout,
   * which covers the map and the interface but not the world, where the result is (0, 0).
   */
  static getBlockVec({ landId, blockId, isWorld, isMap, isUI }: BlockPlace): Point {
    const block = MapActiveCtr.getBlock(blockId);
    if (block) {
      if (isWorld) return block.mapWordPostion();
      if (isMap) return block.mapPosition();
      return isUI ? block.mapCenterPostion() : { x: 0, y: 0 };
    }
    const { fish_pond, farm } = gd.config.outdoorMapData;
    const { Yutang, Yangzhichang } = GameMacro.LandIds;
    // Plots of these two areas are given the position of the whole area, and only in map
    // coordinates.
    if (landId === Yutang || landId === Yangzhichang) {
      if (!isMap) return { x: 0, y: 0 };
      return landId === Yutang ? fish_pond.p : farm.p;
    }
    const point = MapActiveCtr.getLandBlockMapVec(blockId);
    if (isMap) return point;
    if (!isUI) return { x: 0, y: 0 };
    const { cameraVec, mapScale } = NodeMgr.instance.cameraMgr!;
    // Offset from the camera, scaled to the screen: a plot at x 500 with the camera at 300 and a
    // scale of 2 lies at 400.
    return { x: (point.x - cameraVec.x) * mapScale, y: (point.y - cameraVec.y) * mapScale };
  }

  /** The map goes, and all that stands on it. */
  static clearAll(): void {
    const { st_NodePools, _resImages, _decorateSpines } = MapActiveCtr;
    MapActiveCtr.landAtlas = [];
    // Registered objects are only forgotten here, without resetClear or a return to their pools.
    MapActiveCtr.st_Objs.clear();
    MapActiveCtr.st_Prefabs.clear();
    for (const pool of st_NodePools.values()) pool.clear();
    st_NodePools.clear();
    // The areas are reset while their references still exist; the fields are emptied afterwards.
    MapActiveCtr.m_fishPond?.resetArea();
    MapActiveCtr.m_farm?.resetArea();
    MapActiveCtr.m_fishPond = undefined;
    MapActiveCtr.m_farm = undefined;
    MapActiveCtr.m_factory = undefined;
    MapActiveCtr.m_roleHCDXG = undefined;
    // Borrowed nodes go back to PoolMgr one by one. The keys are copied first because each
    // recovery deletes from the map being walked.
    for (const key of [..._resImages.keys()]) MapActiveCtr.recoveryResImage(key);
    for (const key of [..._decorateSpines.keys()]) MapActiveCtr.recoveryDecorateSpine(key);
    MapActiveCtr.outdoor = undefined;
  }
}
