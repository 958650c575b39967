import type { Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import { PlatCore } from '#platform/PlatCore';

const size = { width: 62, height: 62 };

/** What the platform draws over the game. */
interface DrawnButton {
  show(): void;
  hide(): void;
}

/**
 * In mini-programs the player has to let the ranks have name and picture. The platform asks for them with a button of its
 * own, which lies over that of the ranks until they are given.
 */
export class ProfileButton {
  private button: DrawnButton | undefined;
  private isAsked = false;

  constructor(
    /** Where the ranks' button lies, once it is there. */
    private readonly place: () => Point,
    private readonly given: () => void,
  ) {}

  /** Goes with the button of the ranks. */
  show(isShown: boolean): void {
    if (isShown && !this.isAsked) this.ask();
    if (isShown) this.button?.show();
    else this.button?.hide();
  }

  private ask(): void {
    this.isAsked = true;
    const { platform } = PlatCore.instance;
    if (!platform.isWechat()) return;
    platform.createUserInfoButton({
      pos: this.place(),
      size,
      success_func: () => {
        this.button = undefined;
        gd.player.look.sendChangeNickNameHeadUrl(true);
        this.given();
      },
      create_func: (button) => {
        this.button = button as DrawnButton;
      },
    });
  }
}
