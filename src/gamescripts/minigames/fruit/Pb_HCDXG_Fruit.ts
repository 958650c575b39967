import { BaseComponent } from '#cfw/BaseComponent';
import { call, type Point, part, Sprite, stopTweens, to, tween, view } from '#engine';
import { RigidBody } from '#engine/physics/index';
import { gd } from '#game/data/DataDrive';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import type { HCDXG_Box } from './HCDXG_Box';
import { FruitMaxType, HCDXG_Controller, noFruit } from './HCDXG_Controller';

const popTime = 0.5;
const slideTime = 0.1;
/** A piece may be above the line for so many seconds after its fall has begun. */
const fallTime = 3;

/** A piece of the fruit game: it waits, falls, and merges with one like it. */
export class Pb_HCDXG_Fruit extends BaseComponent {
  @part(Sprite) icon!: Sprite;

  box!: HCDXG_Box;
  type = noFruit;
  private m_isDown = false;
  /** It has met the ground or another piece: from then on it belongs to the pile. */
  hasLanded = false;
  private m_lifeTime = 0;
  private m_colEffect = false;
  /** Free to merge: no other merge with it is under way. */
  private noColliding = true;

  private get body(): RigidBody {
    return this.node.get(RigidBody)!;
  }

  get radius(): number {
    return this.node.height / 2;
  }

  get top(): number {
    return this.node.y + this.radius;
  }

  // Waiting

  /** A new piece hangs in the air and touches nothing. */
  initType(kind: number): void {
    const { ballgravityScale, lineardamping } = gd.config.merge2Info;
    this.setType(kind);
    Object.assign(this.body, { radius: 0, isStatic: true, gravityScale: ballgravityScale });
    this.body.linearDamping = lineardamping;
    this.setSurface();
    this.body.touched = (other) => this.touched(other.node.get(Pb_HCDXG_Fruit));
  }

  private setSurface(): void {
    const { ballfriction, ballrestitution } = gd.config.merge2Info;
    this.body.friction = ballfriction;
    this.body.restitution = ballrestitution;
  }

  /** The picture gives the piece its size. */
  private setType(kind: number): void {
    this.type = kind;
    this.icon.source = this.box.getIconFrame(kind);
    this.node.size = this.icon.node.size;
  }

  enterShow(done: () => void): void {
    this.node.scale = 0;
    tween(this.node, to(popTime, { scale: 1 }, 'backOut'), call(done));
  }

  /** Follows the finger, within the box. */
  slideTo(x: number): void {
    stopTweens(this.node);
    tween(this.node, to(slideTime, { x: this.within(x) }));
  }

  moveTo(x: number): void {
    stopTweens(this.node);
    this.node.x = this.within(x);
  }

  private within(x: number): number {
    const side = (view.width - this.node.width) / 2;
    return Math.min(side, Math.max(-side, x));
  }

  // In the box

  touchDownSet(): void {
    this.m_isDown = true;
    this.setSurface();
    this.body.radius = this.radius;
    this.body.isStatic = false;
    this.body.velocity = { x: 0, y: gd.config.merge2Info.balllinearY };
  }

  override update(seconds: number): void {
    super.update(seconds);
    if (!this.m_isDown || !HCDXG_Controller.isGamePlaying()) return;
    const { node, box } = this;
    const x = this.within(node.x);
    const y = Math.max(node.y, box.deskVecY + this.radius);
    if (x !== node.x || y !== node.y) node.place(x, y);
    this.m_lifeTime += seconds;
    // On a slow device what falls may need longer.
    const hasSettled = this.hasLanded && this.m_lifeTime > fallTime;
    if (hasSettled && this.top > box.overLineHeight) box.gameOver();
  }

  /** The upper of two like pieces slides into the lower one. */
  private touched(other: Pb_HCDXG_Fruit | null): void {
    if (!this.hasLanded) this.squash();
    this.hasLanded = true;
    if (!other || !HCDXG_Controller.isGamePlaying()) return;
    if (this.node.y < other.node.y || this.type === FruitMaxType) return;
    if (this.noColliding && other.noColliding && this.type === other.type) this.mergeInto(other);
    else this.playCollision();
  }

  /** It is soft. */
  private squash(): void {
    const { node } = this.icon;
    const rest = { scaleX: 1, scaleY: 1, y: 0 };
    tween(node, to(0.06, { scaleX: 1.08, scaleY: 0.88, y: -0.1 * this.radius }), to(0.2, rest, 'backOut'));
  }

  private playCollision(): void {
    if (this.m_colEffect) return;
    this.m_colEffect = true;
    GameAudioMgr.playMerge_C(this.type);
  }

  private mergeInto(other: Pb_HCDXG_Fruit): void {
    const from = this.node.position;
    this.noColliding = false;
    other.noColliding = false;
    // It pushes nobody on its way.
    this.body.radius = 0;
    tween(
      this.node,
      to(slideTime, other.node.position),
      call(() => this.merged(other, from)),
    );
  }

  /** The game may have ended since, and cleared the box. */
  private merged(other: Pb_HCDXG_Fruit, from: Point): void {
    this.node.destroy();
    if (!other.isValid || !HCDXG_Controller.isGamePlaying()) return;
    this.box.addScore(this.type, from);
    other.synGenertorNew();
  }

  private synGenertorNew(): void {
    this.setType(this.type + 1);
    this.noColliding = true;
    this.body.radius = this.radius;
    this.body.velocity = { x: 0, y: 0 };
    GameAudioMgr.playMerge_M(this.type);
    stopTweens(this.icon.node);
    this.icon.node.y = 0;
    this.icon.node.scale = 0.72;
    tween(this.icon.node, to(0.24, { scale: 1 }, 'backOut'));
    this.box.onGrown(this);
  }

  /** The game is over: the pieces burst one after the other. */
  actDestroy(delay: number): void {
    this.after(delay, () => {
      this.box.createHcEffect(this);
      this.node.destroy();
    });
  }
}
