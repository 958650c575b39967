import type { DataOf } from '#cfw/CenterEvents';
import type { Point, Prefab } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '../../definitions/eEventMap';
import {
  AniPlayName,
  isRoomNpc,
  mapEffectType,
  mapModelType,
  mapNodePoolKey,
  Place,
  popuGrowType,
} from '../../definitions/farmDefine';
import { GameMacro } from '../../definitions/GameMacro';
import { NodeMgr } from '../../interface/NodeMgr';
import { PublicTool } from '../../interface/PublicTool';
import { guestFlower, pickedFlower, sunFlower } from '../../restaurant/views/pickups/pickups.prefab';
import { SunFlowerUI } from '../../restaurant/views/pickups/SunFlowerUI';
import { playOnce } from '../views/mapFigures';
import { PackLayer } from './PackLayer';

const { flyPopularFlower, flyPopularFlower2 } = mapNodePoolKey;

/** Where popularity comes from: over a guest's feet, and over a sunflower's spot. */
const overGuest = 50;
const overFlower = 10;

/** Everything on one of the two maps, as the models have it. */
export abstract class mapBaseLayerMgr extends PackLayer {
  /** By spot. */
  private readonly flowerUIs = new Map<number, SunFlowerUI>();

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.growSunFlower, ({ mapModel }) => mapModel === this.mapType && this.freshSunFlowerS());
    this.hear(eEventMap.guestPopularGrow, (growth) => this.onGuestGrowPopular(growth));
    this.hear(eEventMap.onMapEffectPlay, (effect) => this.onPlayMapEffect(effect));
  }

  protected freshAtOnce(): void {
    for (const _ of this.mapItems());
  }

  /** Builds or refreshes the whole map, piece by piece. */
  protected *mapItems(): Generator<void> {
    yield* this.freshMapItems();
    yield* this.freshDecorateItems();
    this.freshSunFlowerS();
    this.freshAllPacks();
    this.freshDefaultRoles();
    this.freshAllZindex();
  }

  // Sunflowers

  private spotOf(pos: number): Point {
    const { room, farm } = gd.config.mapPoints;
    return (this.mapType === mapModelType.room ? room : farm).sunflowers[pos - 1]!;
  }

  private freshSunFlowerS(): void {
    const grown = gd.room.popular.flowerPosByMapType(this.mapType);
    for (const pos of grown) this.flowerAt(pos).node.active = true;
    for (const [pos, { node }] of this.flowerUIs) if (!grown.includes(pos)) node.active = false;
  }

  private flowerAt(pos: number): SunFlowerUI {
    const known = this.flowerUIs.get(pos);
    if (known) return known;
    const flower = this.take(mapNodePoolKey.sunFlower, sunFlower).get(SunFlowerUI)!;
    flower.setupUi();
    flower.mapType = this.mapType;
    flower.posId = pos;
    flower.registBornGrid(this.spotOf(pos));
    flower.addSelfInMapShow(this.mapType);
    this.flowerUIs.set(pos, flower);
    return flower;
  }

  // Popularity

  private onGuestGrowPopular(growth: DataOf<eEventMap.guestPopularGrow>): void {
    if (growth.type === popuGrowType.sunFlower) {
      if (growth.map !== this.mapType) return;
      this.flyFlower(this.spotOf(growth.pos), overFlower, flyPopularFlower, pickedFlower);
    } else if (growth.type === popuGrowType.singleGuest) {
      const guest = this.findRoleByHid(growth.hid);
      if (guest) this.flyFlower(guest.node.position, overGuest, flyPopularFlower2, guestFlower);
    }
  }

  private flyFlower({ x, y }: Point, over: number, key: string, prefab: Prefab): void {
    const start = this.node.toWorld({ x, y: y + over });
    NodeMgr.instance.mainMutex.flyPopularFlowerByWpos(start, key, prefab);
  }

  // Effects

  /** Where somebody of the staff is; those who work on the farm are found at their work. */
  placeOfStaff(staffId: number): Point | undefined {
    const role = gd.room.staffs.getRoleById(staffId);
    if (role && !isRoomNpc(role.type)) return PublicTool.inst.jumpRoleToVec(staffId);
    return role?.nowGrid?.getPosition();
  }

  private onPlayMapEffect({ eType, id, mapType }: DataOf<eEventMap.onMapEffectPlay>): void {
    if (mapType !== this.mapType) return;
    const { facilityLevelUp, roleHireScuss } = GameMacro.mapEffect;
    if (eType === mapEffectType.roleHire) {
      const place = this.placeOfStaff(id);
      if (place) playOnce(this.sky, place, roleHireScuss, AniPlayName.mapEftAniName);
    } else {
      // The mill stands where the farm's layout has it.
      const place = id === Place.workshop ? gd.config.outdoorMapData.factory1.p : this.mapMgr.cavePos[id];
      if (place) playOnce(this.sky, place, facilityLevelUp, 'shengji_1');
    }
  }
}
