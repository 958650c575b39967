/*
 * Shows the riddle for one ingredient of a recipe and offers a video for more. `setInfo` picks the
 * text and the button by the ingredient's state and remembers what was asked, and `clickAd` uses
 * that for its request. When the news of the answer comes, the window closes and `UIResearch`
 * redraws its slots.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eMatrialState } from '#game/definitions/eMatrialState';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { AdBtnSprite } from '#game/interface/popups/ads/AdBtnSprite';
import { AdTickCom } from '#game/interface/popups/ads/AdTickCom';
import { ResearchPanel } from './ResearchPanel';

const { noneO, ad, adO, adT } = eMatrialState;
/** A video tells more about these. */
const forVideo: readonly number[] = [ad, adO, adT];
/** These have their second riddle. */
const secondTip: readonly number[] = [noneO, adO];

/**
 * Given to both the ticket display and the video, so the two refer to the same scene.
 */
const sceneName = GameMacro.AdSceneName.Research_Menu_tips;

/** A riddle about an ingredient, and more of it for a video. */
export class UIResearchTips extends ResearchPanel {
  @part(AdBtnSprite) adIcon!: AdBtnSprite;
  @part(AdTickCom) ticketNode!: AdTickCom;
  @part(Label) lab_tips!: Label;
  @part() node_ad!: Node;
  @part() node_close!: Node;

  /**
   * Kept for `clickAd`, which gets no arguments. `setInfo` replaces the zeros before the window is
   * shown.
   */
  private asked = { id: 0, slot: 0 };

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => {
      if (code === eEventMapBag.RspResearchAdInfo) this.playHide();
    });
  }

  /** Takes a recipe and one of its slots, counted from 0. */
  override setInfo(asked: { id: number; slot: number }): void {
    this.asked = asked;
    this.playShow();
    // The recipe must be in the bag and the slot within its range; `states` and `products` share
    // the same index.
    const { states, products } = gd.bag.research.researchMenusMap[asked.id]!;
    const state = states[asked.slot]!;
    // Exactly one of the two buttons shows: the video where there is more to learn, else the one
    // to close.
    this.node_ad.active = forVideo.includes(state);
    this.node_close.active = !this.node_ad.active;
    const { tip_1, tip_2 } = gd.config.getProduct1(products[asked.slot]!)!;
    // The state settles text and button separately: `ad` gives the first riddle with a video,
    // `adO` the second with a video, and `noneO` the second without.
    this.lab_tips.text = i18nMgr.getCfgTxt(secondTip.includes(state) ? tip_2 : tip_1);
    this.adIcon.freshBtn(true);
    this.ticketNode.freshTick(sceneName);
  }

  clickAd(): void {
    const { id, slot } = this.asked;
    // The request is sent only from the video's callback. It counts slots from 1, so slot 2 here
    // is sent as 3.
    NodeMgr.instance.showRewardVideo(sceneName, GameMacro.RewardVideoType.R21, () =>
      gd.bag.research.sendGetMatrial(id, slot + 1),
    );
  }
}
