import { Component, prop, random, repeat, sequence, stopTweens, to, tween } from '#engine';

/** Makes its node brighter and darker, each in its own time. */
export class Glimmer extends Component {
  /** Opacities between which it goes. */
  @prop low = 60;
  @prop high = 255;
  /** Seconds from one to the other, about. */
  @prop seconds = 1.5;

  override onEnable(): void {
    const { node, low, high } = this;
    node.opacity = random.between(low, high);
    const turn = (opacity: number) => to(this.seconds * random.between(0.7, 1.3), { opacity }, 'quadInOut');
    tween(node, repeat(sequence(turn(low), turn(high))));
  }

  override onDisable(): void {
    stopTweens(this.node);
  }
}
