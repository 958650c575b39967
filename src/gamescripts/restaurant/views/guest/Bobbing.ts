import { by, Component, repeat, sequence, stopTweens, tween } from '#engine';

const rise = 6;
const time = 0.5;

/** Goes gently up and down, as long as it is seen. */
export class Bobbing extends Component {
  private home = 0;

  override onEnable(): void {
    this.home = this.node.y;
    tween(
      this.node,
      repeat(sequence(by(time, { y: rise }, 'quadInOut'), by(time, { y: -rise }, 'quadInOut'))),
    );
  }

  override onDisable(): void {
    stopTweens(this.node);
    this.node.y = this.home;
  }
}
