/*
 * Draws the star level, the next reward to claim and up to three pages under tabs. setInfo fills
 * the tabs, draws level and reward, then opens page 0. The level shown comes from
 * player.levels.getLevel(), while the reward comes from player.starLevel, so the two may point at
 * different rows of kobuLevel. A claim only sends a request; the reward is redrawn when its answer
 * arrives as news on EventBagId.
 */
import { Functions } from '#cfw/Functions';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Button, Label, type Node, part, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { GameMacro } from '#game/definitions/GameMacro';
import { MapTool } from '#game/definitions/MapTool';
import { itemPicture } from '#game/interface/itemLook';
import { PublicTool } from '#game/interface/PublicTool';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { Tabs } from '#game/screens/shared/Tabs';
import { Strip } from '#kit';
import { PbAddStarts } from './PbAddStarts';
import { PbLevelContent } from './PbLevelContent';
import { PbPartProp } from './PbPartProp';

/** What the tabs are about. */
const pages = ['adsiconui_007', 'adsiconui_004', 'adsiconui_005'];

/** How brightly the restaurant's sign shines, what that brings, and how it shines brighter. */
export class UIAddStars extends BaseTipNode {
  @part(Label) lab_level!: Label;
  @part(PbResSprite) icon_level!: PbResSprite;
  @part(Sprite) img_progress!: Sprite;
  @part(Label) lab_progress!: Label;
  /** The reward of the next level. */
  @part() node_award!: Node;
  @part() award_item!: Node;
  @part(Button) img_get!: Button;
  @part(Label) lab_get!: Label;
  /** All levels have been rewarded. */
  @part() award_max!: Node;
  @part() btns!: Node;
  @part(PbLevelContent) pb_level!: PbLevelContent;
  @part(PbPartProp) pb_prop!: PbPartProp;
  @part(PbAddStarts) pb_starts!: PbAddStarts;

  private readonly tabs = new Tabs(this, () => this.btns);
  private readonly awards = new Strip(() => this.award_item);

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, (news) => {
      if (news.code !== eEventMapBag.RspFreshLevelReward) return;
      this.drawReward();
      PublicTool.showRewardsTips(news.goods);
    });
  }

  override setInfo(): void {
    // With fewer stars than AddStarsBtn just the first page gets a tab; with exactly that many,
    // all three do.
    const isBeginner = gd.player.stars < gd.config.gameConfig.AddStarsBtn;
    const open = isBeginner ? pages.slice(0, 1) : pages;
    this.tabs.fill(open.map((text, key) => ({ key, text: i18nMgr.getCfgTxt(text) })));
    this.drawLevel();
    this.drawReward();
    this.choose(0);
  }

  // The level

  private drawLevel(): void {
    const { player, config } = gd;
    const row = config.kobuLevel[player.levels.getLevel()]!;
    // With isStarMax the player's own stars serve as the goal, so 7000 stars read 7000/7000 and
    // the bar's fill is 1.
    const goal = player.levels.isStarMax() ? player.stars : row.star;
    this.lab_level.text = String(row.level);
    this.icon_level.freshRes(GameMacro.resIconUrl(row.icon));
    this.img_progress.fill = player.stars / goal;
    this.lab_progress.text = `${player.stars}/${goal}`;
  }

  /**
   * The row at starLevel is the one still to be rewarded. Exactly its number of stars is enough,
   * and without such a row nothing can be claimed.
   */
  private get canClaim(): boolean {
    const next = gd.config.kobuLevel[gd.player.starLevel];
    return !!next && gd.player.stars >= next.star;
  }

  private drawReward(): void {
    const next = gd.config.kobuLevel[gd.player.starLevel];
    this.node_award.active = !!next;
    this.award_max.active = !next;
    // Past the last reward there is no row to read, and node_award is already hidden, so its old
    // contents may stay.
    if (!next) return;
    // Grey is only the look here: clickGetReward asks canClaim again before it sends anything.
    this.img_get.grey = !this.canClaim;
    this.lab_get.text = i18nMgr.getCfgTxt(this.canClaim ? 'taskui_005' : 'adsiconui_010');
    this.awards.fill(MapTool.strToGoods(next.reward) ?? [], (cell, { id, num }) => {
      cell.child('icon')!.get(PbResSprite)!.freshRes(itemPicture(id));
      cell.child('lab_num')!.get(Label)!.text = Functions.changeNumberToKMB(num);
    });
  }

  clickGetReward(): void {
    this.audioClick();
    if (this.canClaim) gd.player.levels.sendGetLevelReward(gd.player.starLevel);
  }

  // The pages

  choseClick(_touch: unknown, key: string): void {
    this.audioClick();
    this.choose(Number(key));
  }

  private choose(key: number): void {
    // A refusal from the tabs leaves the pages as they are: none is shown, hidden or filled again.
    if (!this.tabs.choose(key)) return;
    // The order must match the tab texts in pages, as a tab's key is its index in both: key 2
    // opens pb_starts.
    for (const [index, page] of [this.pb_level, this.pb_prop, this.pb_starts].entries()) {
      if (index === key) {
        page.playShow();
        page.setInfo();
      } else page.playHide();
    }
  }
}
