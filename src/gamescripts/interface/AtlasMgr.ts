/*
 * Lends pooled animator nodes to the map views and puts pictures on sprites they hand in. Prefabs
 * have to be registered by name first, because every loan looks its prefab up there without a
 * check. Frame animators are also remembered while they are out, so that one call can take them
 * all back; the plain ones aren't, and their borrower must return them.
 */
import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import type { PbResSprite } from '#cfw/PbResSprite';
import { PoolMgr } from '#cfw/PoolMgr';
import type { Node, Prefab, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { MapTool } from '#game/definitions/MapTool';
import type { PbAnimateRole } from '#game/maps/views/PbAnimateRole';
import { PbAnimateRoleFrame } from '#game/maps/views/PbAnimateRoleFrame';

/** What a set meal without a picture of its own shows. */
const setMealIcon = 'icon_taocan';

/** The animators and pictures that the views of both maps share. */
export class AtlasMgr extends BaseNoOnLoadMgr {
  static _ins: AtlasMgr | undefined;

  static get instance(): AtlasMgr {
    AtlasMgr._ins ??= new AtlasMgr();
    return AtlasMgr._ins;
  }

  readonly m_publicPrefabs = new Map<string, Prefab>();
  /** Handed out, and to be given back at the end of the game. */
  private readonly _frameList = new Set<Node>();

  setPublicPrefabs(prefabs: readonly Prefab[]): void {
    for (const prefab of prefabs) this.m_publicPrefabs.set(prefab.name, prefab);
  }

  private take(name: string): Node {
    return PoolMgr.instance.getNode(this.m_publicPrefabs.get(name)!);
  }

  /** A node with a `PbAnimateRole`. */
  getAnimateRole(): Node {
    return this.take('PbAnimateRole');
  }

  putAnimateRole(animator: PbAnimateRole | null | undefined): void {
    if (!animator?.isValid) return;
    // The reset comes before the node enters the pool, so the next borrower doesn't get the last
    // one's state.
    animator.resetClear();
    PoolMgr.instance.putNode(animator.node);
  }

  /** A node with a `PbAnimateRoleFrame`. */
  getFrameAnimateRole(): Node {
    const node = this.take('PbAnimateRoleFrame');
    this._frameList.add(node);
    return node;
  }

  putFrameAnimateRole(animator: PbAnimateRoleFrame | null | undefined): void {
    if (!animator?.isValid) return;
    animator.onRecycle();
    this._frameList.delete(animator.node);
    PoolMgr.instance.putNode(animator.node);
  }

  clearALLFrameRole(): void {
    // Each return deletes its node from the set being walked, which a JavaScript `Set` allows.
    // Nodes already destroyed are skipped here, so only the `clear` below drops them.
    for (const node of this._frameList)
      if (node.isValid) this.putFrameAnimateRole(node.get(PbAnimateRoleFrame));
    this._frameList.clear();
  }

  setDishIcon(sprite: PbResSprite, menuId: number): void {
    const { image_1, setMune } = gd.config.menu_1[menuId]!;
    // A set meal has at least two sub-menus: with two and an empty `image_1` it gets the shared
    // icon, while a dish with one or none passes its `image_1` on as it is.
    const isSetMeal = (MapTool.getSubMenu(setMune)?.length ?? 0) > 1;
    sprite.freshRes(GameMacro.resIconUrlMenu(isSetMeal ? image_1 || setMealIcon : image_1));
  }

  setReactionFace(sprite: PbResSprite, face: string): void {
    sprite.freshRes(`restaurant/face/${face}`);
  }

  setLinkChessIcon(sprite: Sprite, tile: string): void {
    sprite.source = `gameres/link3:tiles/${tile}`;
  }
}
