import { World } from 'planck';
import { Component } from '#engine/core/component';
import type { Point } from '#engine/core/geometry';
import { prop } from '#engine/prefab/fields';
import type { RigidBody } from './rigidBody';

/** The furthest that the world runs behind in seconds: after a pause it goes on where it stood. */
const longestLag = 0.25;

/**
 * Lets the bodies below its node fall, touch and come to rest. Positions are those of the bodies' parents, which
 * therefore all lie on the world's own origin.
 */
export class PhysicsWorld extends Component {
  /** In metres a second, every second; `unitsPerMetre` says how many units of the screen a metre has. */
  @prop gravity: Point = { x: 0, y: -10 };
  /** Seconds of one step. All steps are alike, so that a run can be repeated. */
  @prop fixedStep = 0.02;
  @prop velocityIterations = 8;
  @prop positionIterations = 10;

  private _world: World | undefined;
  private readonly bodies = new Set<RigidBody>();
  /** Who began to touch whom in the last step. */
  private touches: [RigidBody, RigidBody][] = [];
  private lag = 0;

  /** The library's own world. */
  get world(): World {
    this._world ??= this.createWorld();
    return this._world;
  }

  private createWorld(): World {
    const world = new World({ gravity: this.gravity });
    world.on('begin-contact', (contact) => {
      const owner = (fixture: { getUserData(): unknown }) => fixture.getUserData() as RigidBody;
      this.touches.push([owner(contact.getFixtureA()), owner(contact.getFixtureB())]);
    });
    return world;
  }

  join(body: RigidBody): void {
    this.bodies.add(body);
  }

  leave(body: RigidBody): void {
    this.bodies.delete(body);
  }

  override update(seconds: number): void {
    this.lag = Math.min(this.lag + seconds, longestLag);
    // Sums of frame times are never exact.
    while (this.lag > this.fixedStep - 1e-9) {
      this.lag -= this.fixedStep;
      for (const body of this.bodies) body.beginStep();
      this.world.step(this.fixedStep, this.velocityIterations, this.positionIterations);
      this.tellTouches();
    }
    for (const body of this.bodies) body.show(Math.max(0, this.lag) / this.fixedStep);
  }

  /** After the step, when bodies and shapes may be changed again. */
  private tellTouches(): void {
    for (const [one, other] of this.touches.splice(0)) {
      if (one.awake && other.awake) one.touched?.(other);
      if (one.awake && other.awake) other.touched?.(one);
    }
  }
}
