/*
 * Keeps a figure standing at each vacant post of a map. A refresh collects the vacant posts of the
 * map's facilities and those the hooks add, keyed by id, then shows a figure for each and hides
 * the figures whose ids are no longer among them. It runs on staffServFresh, on tableShowFresh for
 * a facility of this map, and as a step of the layer's rebuild.
 */
import type { Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { facilityCaveType, mapNodePoolKey } from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import type { RoomCave } from '#game/restaurant/facilities/RoomCave';
import { DefaultRoleUI } from '#game/restaurant/views/DefaultRoleUI';
import { standIn } from '#game/restaurant/views/roleViews.prefab';
import { LayerPart } from './LayerPart';
import type { EmptyPosts } from './MapHooks';

const { drum, hearth_mian } = facilityCaveType;

/** The hearths at which a cook stands on the spot of their kind. */
const cookingHearths: readonly facilityCaveType[] = [
  facilityCaveType.hearth_zhu,
  facilityCaveType.hearth_kao,
  facilityCaveType.hearth_chao,
  facilityCaveType.hearth_zheng,
];

/** Shows who could still work on the map, and where. */
export class StandIns extends LayerPart {
  /** By their ids. */
  private readonly _defaultRoles = new Map<string, DefaultRoleUI>();

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.staffServFresh, () => this.freshDefaultRoles());
    this.hear(eEventMap.tableShowFresh, ({ pid }) => {
      if (gd.room.tableCave.findCaveByPid(pid)?.mapType === this.mapType) this.freshDefaultRoles();
    });
  }

  /** One for every post at which nobody works. */
  freshDefaultRoles(): void {
    const posts = new Map([...this.emptyPosts(), ...this.hooks.morePosts()]);
    for (const [hid, point] of posts) this.standIn(hid).born(hid, point, this.mapType);
    // Hidden figures stay in _defaultRoles and on the node, so standIn wakes the same one when its
    // post falls vacant again.
    for (const [hid, { node }] of this._defaultRoles) if (!posts.has(hid)) node.active = false;
  }

  /** Of all facilities in use. */
  private emptyPosts(): EmptyPosts {
    const posts: EmptyPosts = new Map();
    for (const cave of this.caves) {
      if (!cave.checkCanUse() || cave.ptype === drum || !cave.checkWorkFacility(cave.ptype)) continue;
      // If getCaveFaNum gives 3 and staffsNum is 1, k takes 0 and 1; a difference of zero or less
      // adds nothing.
      const free = gd.room.tableCave.getCaveFaNum(cave.pid) - cave.staffsNum;
      for (let k = 0; k < free; k++) {
        const post = cave.getNoWorkPosByIndex(k);
        if (post >= 0) posts.set(MapTool.getDefaultRoleHid(cave.pid, post), this.postOf(cave, post));
      }
    }
    return posts;
  }

  private standIn(hid: string): DefaultRoleUI {
    const known = this._defaultRoles.get(hid);
    if (known) {
      known.node.active = true;
      return known;
    }
    const figure = this.take(mapNodePoolKey.defaultRoleUIPrefab, standIn).get(DefaultRoleUI)!;
    this._defaultRoles.set(hid, figure);
    return figure;
  }

  private postOf({ ptype, poss }: RoomCave, post: number): Point | undefined {
    if (ptype === hearth_mian) return gd.config.outdoorMapData.factory1.p_people;
    // Cooking hearths choose their spot by kind, whatever the post; elsewhere post 2 reads
    // poss[2]. An index beyond the list gives undefined, which goes on to born as it is.
    return poss[cookingHearths.includes(ptype) ? MapTool.getHearthCookIndex(ptype)! : post];
  }
}
