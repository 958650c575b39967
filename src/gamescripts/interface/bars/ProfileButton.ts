import type { InfoButton } from '#cfw/bridge/wechat';
import type { Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import { PlatCore } from '#platform/PlatCore';

const size = { width: 62, height: 62 };

/**
 * In mini-programs the player has to let the ranks have name and picture. The platform asks for them with a button of its
 * own, which lies over that of the ranks until they are given.
 */
export class ProfileButton {
  private button: InfoButton | undefined;
  private place: Point | undefined;
  private isGiven = false;

  constructor(private readonly given: () => void) {}

  /**
   * `place` is where the ranks' button lies, if it can be tapped now. The platform's lies over everything, so that it must
   * be away as soon as something else is there.
   */
  follow(place: Point | undefined): void {
    const { platform } = PlatCore.instance;
    if (this.isGiven || !platform.isWechat()) return;
    if (place?.x === this.place?.x && place?.y === this.place?.y) return;
    this.place = place;
    this.button?.destroy();
    this.button = undefined;
    if (place) this.ask(place);
  }

  private ask(pos: Point): void {
    PlatCore.instance.platform.createUserInfoButton({
      pos,
      size,
      success_func: () => {
        this.isGiven = true;
        gd.player.look.sendChangeNickNameHeadUrl(true);
        this.given();
      },
      create_func: (button) => {
        this.button = button;
      },
    });
  }
}
