/*
 * Shows the sunflowers that have grown on one map and sends popularity flying from where it arose.
 * Growth events refresh the flower views, which are made once for a spot and afterwards only shown
 * or hidden. Popularity events pick a start point, the flower's spot or the guest's figure, and
 * hand it to the shared flights in world coordinates.
 */
import type { DataOf } from '#cfw/CenterEvents';
import type { Point, Prefab } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { mapModelType, mapNodePoolKey, popuGrowType } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { guestFlower, pickedFlower, sunFlower } from '#game/restaurant/views/pickups/pickups.prefab';
import { SunFlowerUI } from '#game/restaurant/views/pickups/SunFlowerUI';
import type { Figures } from './Figures';
import { LayerPart } from './LayerPart';

const { flyPopularFlower, flyPopularFlower2 } = mapNodePoolKey;

/** Where popularity comes from: over a guest's feet, and over a sunflower's spot. */
const overGuest = 50;
const overFlower = 10;

/** The sunflowers on a map, and the popularity that flies up from them and from guests. */
export class Flowers extends LayerPart {
  /**
   * Must be assigned before a guest's popularity grows, as the guest's figure is looked up here.
   */
  figures!: Figures;
  /** By spot. */
  private readonly flowerUIs = new Map<number, SunFlowerUI>();

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.growSunFlower, ({ mapModel }) => mapModel === this.mapType && this.freshSunFlowerS());
    this.hear(eEventMap.guestPopularGrow, (growth) => this.onGuestGrowPopular(growth));
  }

  private spotOf(pos: number): Point {
    const { room, farm } = gd.config.mapPoints;
    // Spots count from 1: pos 1 reads sunflowers[0]. An entry for pos has to exist; the ! doesn't
    // check it.
    return (this.mapType === mapModelType.room ? room : farm).sunflowers[pos - 1]!;
  }

  freshSunFlowerS(): void {
    const grown = gd.room.popular.flowers.flowerPosByMapType(this.mapType);
    for (const pos of grown) this.flowerAt(pos).node.active = true;
    // With spots 1 and 3 grown and views at 1 and 2, 3 is made above and 2 is hidden here, kept
    // for reuse.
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

  private onGuestGrowPopular(growth: DataOf<eEventMap.guestPopularGrow>): void {
    if (growth.type === popuGrowType.sunFlower) {
      if (growth.map !== this.mapType) return;
      this.flyFlower(this.spotOf(growth.pos), overFlower, flyPopularFlower, pickedFlower);
    } else if (growth.type === popuGrowType.singleGuest) {
      // No map is compared here: a guest without a figure among this map's is passed over.
      const guest = this.figures.findRoleByHid(growth.hid);
      if (guest) this.flyFlower(guest.node.position, overGuest, flyPopularFlower2, guestFlower);
    }
  }

  private flyFlower({ x, y }: Point, over: number, key: string, prefab: Prefab): void {
    // The offset is added in the map's own coordinates, before the conversion: a flower at y 100
    // starts from 110.
    const start = this.node.toWorld({ x, y: y + over });
    NodeMgr.instance.mainMutex.flights.flyPopularFlowerByWpos(start, key, prefab);
  }
}
