import { Component, type Node, parts, prop } from '#engine';

/** Puffs that rise from its node one after another, grow, lean with the wind and fade. */
export class Smoke extends Component {
  @parts() puff!: Node[];
  /** How far it rises, and how far the wind takes it. */
  @prop height = 230;
  @prop wind = 70;
  /** Seconds that a puff takes. */
  @prop seconds = 5;
  private time = 0;

  override update(dt: number): void {
    this.time += dt / this.seconds;
    this.puff.forEach((puff, index) => {
      const way = (this.time + index / this.puff.length) % 1;
      const sway = Math.sin((way * 2 + index) * Math.PI) * 8;
      puff.place(this.wind * way ** 2 + sway, this.height * way);
      puff.scale = 0.35 + way;
      puff.opacity = 170 * Math.min(1, way * 6) * (1 - way);
    });
  }
}
