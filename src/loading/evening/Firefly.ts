/*
 * Sways a node around its starting place on two sine waves of unequal rhythm; a random start and
 * pace keep several of them out of step.
 */
import { Component, type Point, random } from '#engine';

const reach = { x: 46, y: 30 };

/** Wanders around the place where it was put. */
export class Firefly extends Component {
  private home: Point = { x: 0, y: 0 };
  private time = 0;
  private pace = 1;

  override onLoad(): void {
    this.home = this.node.position;
    this.time = random.between(0, 100);
    this.pace = random.between(0.4, 0.8);
  }

  override update(dt: number): void {
    this.time += dt * this.pace;
    const time = this.time;
    this.node.place(
      this.home.x + reach.x * Math.sin(time * 1.3),
      this.home.y + reach.y * Math.sin(time * 2.1 + 1),
    );
    // Runs from 25 to 255: it dims but never vanishes.
    this.node.opacity = 140 + 115 * Math.sin(time * 4);
  }
}
