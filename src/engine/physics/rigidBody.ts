import { type Body, Box, Circle, type Shape } from 'planck';
import { Component } from '#engine/core/component';
import type { Point } from '#engine/core/geometry';
import type { Node } from '#engine/core/node';
import { prop } from '#engine/prefab/fields';
import { PhysicsWorld } from './world';

/** Units of the screen for a metre of the world. */
export const unitsPerMetre = 32;

interface Pose extends Point {
  /** Degrees. */
  angle: number;
}

const poseOf = ({ x, y, angle }: Node): Pose => ({ x, y, angle });
const degrees = 180 / Math.PI;

/**
 * Makes its node a thing of the `PhysicsWorld` above it. The world moves the node; who places the node itself moves the
 * body there. Every value can be changed at any time and holds from the next step on.
 */
export class RigidBody extends Component {
  /** How the body answers to forces. A static one stands where it is put. */
  private _isStatic = false;
  private _radius: number | undefined;
  private _friction = 0.2;
  private _restitution = 0;
  private _gravityScale = 1;
  private _linearDamping = 0;
  private world: PhysicsWorld | undefined;
  private body: Body | undefined;
  private isReshaped = false;
  private before: Pose = { x: 0, y: 0, angle: 0 };
  private shown: Pose = { x: 0, y: 0, angle: 0 };

  /** Called after the step in which the body began to touch another one. */
  touched: ((other: RigidBody) => void) | undefined;

  get isStatic(): boolean {
    return this._isStatic;
  }
  @prop
  set isStatic(isStatic: boolean) {
    this._isStatic = isStatic;
    this.body?.setType(isStatic ? 'static' : 'dynamic');
  }

  /** Of a round body; 0: it touches nothing. Without one the body is a box as large as its node. */
  get radius(): number | undefined {
    return this._radius;
  }
  @prop
  set radius(radius: number | undefined) {
    this._radius = radius;
    this.isReshaped = true;
  }

  get friction(): number {
    return this._friction;
  }
  @prop
  set friction(friction: number) {
    this._friction = friction;
    this.isReshaped = true;
  }

  /** How much of its speed a bounce leaves. */
  get restitution(): number {
    return this._restitution;
  }
  @prop
  set restitution(restitution: number) {
    this._restitution = restitution;
    this.isReshaped = true;
  }

  get gravityScale(): number {
    return this._gravityScale;
  }
  @prop
  set gravityScale(scale: number) {
    this._gravityScale = scale;
    this.body?.setGravityScale(scale);
  }

  get linearDamping(): number {
    return this._linearDamping;
  }
  @prop
  set linearDamping(damping: number) {
    this._linearDamping = damping;
    this.body?.setLinearDamping(damping);
  }

  /** Metres a second. */
  get velocity(): Point {
    const { x, y } = this.body?.getLinearVelocity() ?? { x: 0, y: 0 };
    return { x, y };
  }
  set velocity(velocity: Point) {
    this.body?.setLinearVelocity(velocity);
  }

  override onEnable(): void {
    for (let node: Node | null = this.node; node && !this.world; node = node.parent) {
      this.world = node.get(PhysicsWorld) ?? undefined;
    }
    if (!this.world) throw new Error(`"${this.node.name}" has no physics world above it`);
    this.world.join(this);
    this.body = this.world.world.createBody({
      type: this._isStatic ? 'static' : 'dynamic',
      gravityScale: this._gravityScale,
      linearDamping: this._linearDamping,
    });
    this.isReshaped = true;
    this.moveBody();
  }

  override onDisable(): void {
    this.world?.leave(this);
    if (this.body) this.world?.world.destroyBody(this.body);
    this.body = undefined;
    this.world = undefined;
  }

  /** The world's: takes over what the game has changed. */
  beginStep(): void {
    this.followNode();
    if (this.isReshaped) this.reshape();
    this.before = this.pose;
  }

  /** The world's: draws the node that far on its way from the last step's place to the present one. */
  show(share: number): void {
    if (this._isStatic || this.followNode()) return;
    const { before, pose } = this;
    const between = (from: number, to: number): number => from + (to - from) * share;
    this.node.place(between(before.x, pose.x), between(before.y, pose.y));
    this.node.angle = between(before.angle, pose.angle);
    this.shown = poseOf(this.node);
  }

  /** Whether somebody has moved the node. */
  private followNode(): boolean {
    const { x, y, angle } = this.node;
    const { shown } = this;
    if (x === shown.x && y === shown.y && angle === shown.angle) return false;
    this.moveBody();
    return true;
  }

  private moveBody(): void {
    const pose = poseOf(this.node);
    this.shown = pose;
    this.before = pose;
    const place = { x: pose.x / unitsPerMetre, y: pose.y / unitsPerMetre };
    this.body!.setTransform(place, pose.angle / degrees);
    this.body!.setAwake(true);
  }

  private get pose(): Pose {
    const { x, y } = this.body!.getPosition();
    return { x: x * unitsPerMetre, y: y * unitsPerMetre, angle: this.body!.getAngle() * degrees };
  }

  /** The new shape meets its neighbours anew, also those that the old one touched. */
  private reshape(): void {
    this.isReshaped = false;
    const body = this.body!;
    for (let old = body.getFixtureList(); old; old = body.getFixtureList()) body.destroyFixture(old);
    const shape = this.shape;
    if (!shape) return;
    const { _friction: friction, _restitution: restitution } = this;
    body.createFixture({ shape, density: 1, friction, restitution, userData: this });
    body.setAwake(true);
  }

  private get shape(): Shape | undefined {
    const { width, height } = this.node;
    if (this._radius === undefined) return new Box(width / 2 / unitsPerMetre, height / 2 / unitsPerMetre);
    return this._radius > 0 ? new Circle(this._radius / unitsPerMetre) : undefined;
  }
}
