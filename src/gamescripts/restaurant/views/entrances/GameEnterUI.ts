/*
 * Shows or hides a figure by comparing the player's stars with a threshold that the subclass
 * supplies, and compares again when the player's data reports a change of stars. A tap asks about
 * the subclass's game.
 */
import { type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventPlayerDataId, eEventPlayerData } from '#game/definitions/eventIds';
import type { miniGameId } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { MapEntranceUI } from './MapEntranceUI';

/** Leads to a mini-game, once the player has enough stars. */
export abstract class GameEnterUI extends MapEntranceUI {
  @part() mainNode!: Node;

  protected abstract readonly game: miniGameId;
  protected abstract get starsNeeded(): number;

  override onEnable(): void {
    super.onEnable();
    this.hearModel(gd.player, EventPlayerDataId, ({ code }) => {
      if (code === eEventPlayerData.Star) this.freshActive();
    });
  }

  override freshActive(): void {
    super.freshActive();
    // Only `mainNode` below the view is switched, so hiding it does not disable the view, which
    // goes on hearing of new stars.
    this.mainNode.active = gd.player.stars >= this.starsNeeded;
  }

  protected openWindow(): void {
    NodeMgr.instance.firstMutex.showMiniGameQuery(this.game);
  }
}
