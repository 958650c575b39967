/*
 * Shows one upgrade track of a seed, yield or time, with its level, its present effect and the
 * price of the next level. The track property decides which level, figures and texts are used. The
 * row keeps nothing about the seed, so its owner has to call draw again after each change.
 */
import { BaseNode } from '#cfw/BaseNode';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part, prop, RichText } from '#engine';
import { highestSeedLevel, type SeedTrack, seedLevel } from '#game/data/bag/seedLevels';
import { gd } from '#game/data/DataDrive';
import { seedFacts } from '#game/screens/shared/seedFacts';

/** One of the two ways in which a seed gets better: what it brings, and what the next level takes. */
export class SeedTrackRow extends BaseNode {
  @prop track: SeedTrack = 'pLevel_';
  @part(RichText) txt!: RichText;
  @part(Label) lab_lv!: Label;
  @part(Label) lab_cost!: Label;
  /** What is paid with. */
  @part() node_icon!: Node;
  /** The button, and the stars that it waits for. */
  @part() node_up!: Node;
  @part() node_start!: Node;
  @part(Label) lab_starts!: Label;

  private get isYield(): boolean {
    return this.track === 'pLevel_';
  }

  draw(seedId: number): void {
    const data = gd.bag.getItemVOById(seedId)?.data;
    // A seed that is not owned counts as level 0, so its first step can still be read.
    const level = (this.isYield ? data?.pLv : data?.tLv) ?? 0;
    const next = seedLevel(seedId, this.track, level + 1);
    // Without a next level this counts as reached, so an owned seed keeps its button, with a text
    // for the cost and no icon.
    const isReached = !next || next.stars <= gd.player.stars;
    this.lab_lv.text = `LV.${level}`;
    this.txt.text = this.describe(seedId, level);
    this.lab_cost.text = next ? String(next.cost) : i18nMgr.getCfgTxt('seedui_013');
    this.node_icon.active = !!next;
    this.node_up.active = !!data && isReached;
    // With 150 stars and a next level that takes 200, the button gives way to the number 200.
    this.node_start.active = !!data && !isReached;
    this.lab_starts.text = String(next?.stars ?? '');
  }

  private describe(seedId: number, level: number): string {
    const amountAt = (at: number): number =>
      this.isYield ? seedFacts.yield(seedId, at) : seedFacts.time(seedId, at);
    const now = this.isYield
      ? `${i18nMgr.getCfgTxt('seedui_009')}${seedFacts.products(seedId)}*${amountAt(level)}`
      : `${i18nMgr.getCfgTxt('seedui_008')} ${amountAt(level)}S`;
    const next = level < highestSeedLevel ? `<color=#27C93A>↑(${amountAt(level + 1)})</color>` : '';
    return `<color=#7D6648>${now}</color>${next}`;
  }
}
