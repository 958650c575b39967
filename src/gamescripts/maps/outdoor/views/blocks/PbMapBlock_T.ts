import { type Atlas, type Point, part, prop, Sprite } from '#engine';
import { PbMapBlock_StBase } from './PbMapBlock_StBase';

/** A tree that stands a little beside its pit. */
const leaning = { name: 'bl_2_4_changgui2', x: 4.44 };

/** A plot with a tree, which stays when its fruits are picked. */
export class PbMapBlock_T extends PbMapBlock_StBase {
  @prop atlasPublic: Atlas | null = null;
  @part(Sprite) sprTreeKeng!: Sprite;
  @part(Sprite) sprTree!: Sprite;

  override setData(data: { p: Point; f_tree?: string; f_keng?: string }): void {
    super.setData(data);
    const { f_tree, f_keng } = data;
    if (!f_tree || !f_keng) return;
    this.sprTree.picture = this.atlasPublic?.frame(f_tree) ?? null;
    this.sprTreeKeng.picture = this.atlasPublic?.frame(f_keng) ?? null;
    this.sprTree.node.place(f_tree === leaning.name ? leaning.x : 0, 0);
  }

  /** Where nothing is open yet, nothing has been planted. */
  protected override _freshLocked(): void {
    super._freshLocked();
    const isOpen = !!this.blockInfo?.isUnlock;
    this.sprTree.node.active = isOpen;
    this.sprTreeKeng.node.active = isOpen;
  }
}
