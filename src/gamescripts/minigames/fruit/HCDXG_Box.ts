import { BaseComponent } from '#cfw/BaseComponent';
import { type Node, type Point, type Prefab, part, parts, prop, type Touch } from '#engine';
import { RigidBody } from '#engine/physics/index';
import { gd } from '#game/data/DataDrive';
import { playFigure } from '#game/minigames/playFigure';
import { risingPoints } from '#game/minigames/risingPoints';
import { GameStatus, HCDXG_Controller } from './HCDXG_Controller';
import { landBundle, landName } from './lands';
import { Pb_HCDXG_Fruit } from './Pb_HCDXG_Fruit';

/** Where pieces wait, from the middle of the screen. */
const Init_Fruit_Vec: Point = { x: 0, y: 500 };
/** Seconds between a drop and the next piece. */
const nextDelay = 0.5;
/** The line is seen while the pile is that close to it. */
const WarningLineDistance = 300;
const fewPieces = 2;

/** Seconds until the first piece bursts at the end, and from one to the next. */
const endPause = 0.2;
const burstPause = 0.07;
/** The burst's figure fits a piece that wide. */
const burstWidth = 120;

/** The box with its pieces. The player moves what waits above it, and lets it fall. */
export class HCDXG_Box extends BaseComponent {
  @prop pbFruit!: Prefab;
  @part() desk!: Node;
  @parts() wall!: Node[];
  @part() line!: Node;
  @part() aim!: Node;
  @part() touchLayer!: Node;
  @part() targetFruitLayer!: Node;
  @part() fruitLayer!: Node;
  @part() effectLayer!: Node;

  /** The window's: the score has changed, and the box is empty again. */
  scoreChanged = (): void => {};
  cleared = (): void => {};

  private targetFruit: Pb_HCDXG_Fruit | undefined;
  /** The finger has led it: only then does lifting the finger drop it. */
  private isAimed = false;
  /** Where the finger is, while it touches the screen. */
  private finger: number | undefined;
  /** The top of the pile, measured after each merge; 0 before the first. */
  private fruitHeight = 0;

  get overLineHeight(): number {
    return this.line.y;
  }

  get deskVecY(): number {
    return this.desk.y + this.desk.height / 2;
  }

  // A game

  /** Another land, and the smallest piece first. */
  restart(): void {
    this.cancelAll();
    for (const layer of [this.targetFruitLayer, this.fruitLayer, this.effectLayer]) layer.clearChildren();
    this.targetFruit = undefined;
    this.fruitHeight = 0;
    HCDXG_Controller.restart();
    this.scoreChanged();
    this.createOneFruit(1);
  }

  private createOneFruit(kind: number): void {
    const node = this.pbFruit.create();
    node.position = Init_Fruit_Vec;
    this.targetFruitLayer.append(node);
    const fruit = node.get(Pb_HCDXG_Fruit)!;
    fruit.box = this;
    fruit.initType(kind);
    fruit.enterShow(() => {
      this.targetFruit = fruit;
      // The finger may have come down before it was ready.
      if (this.finger !== undefined) this.slideTo(this.finger);
    });
  }

  private readonly randInitFruit = (): void => this.createOneFruit(HCDXG_Controller.fRandInitFruitType());

  getIconFrame(kind: number): string {
    const land = landName();
    return `${landBundle}:${land}/btn_${land}${kind}`;
  }

  private get pieces(): Pb_HCDXG_Fruit[] {
    return this.fruitLayer.children.map((node) => node.get(Pb_HCDXG_Fruit)!);
  }

  // The player's finger

  override onLoad(): void {
    const { touchLayer } = this;
    touchLayer.on('touch-start', (touch) => this.slideTo(this.xOf(touch)), this);
    touchLayer.on('touch-move', (touch) => this.moveTo(this.xOf(touch)), this);
    touchLayer.on('touch-end', (touch) => this.drop(touch), this);
    touchLayer.on('touch-cancel', (touch) => this.drop(touch), this);
    const { wallfriction } = gd.config.merge2Info;
    for (const node of [this.desk, ...this.wall]) node.get(RigidBody)!.friction = wallfriction;
  }

  /** What the finger moves: nothing while the next piece is on its way. */
  private get target(): Pb_HCDXG_Fruit | undefined {
    return HCDXG_Controller.isGamePlaying() ? this.targetFruit : undefined;
  }

  private aimed(): Pb_HCDXG_Fruit | undefined {
    const { target } = this;
    this.isAimed = !!target;
    return target;
  }

  private slideTo(x: number): void {
    this.finger = x;
    this.aimed()?.slideTo(x);
  }

  private moveTo(x: number): void {
    this.finger = x;
    this.aimed()?.moveTo(x);
  }

  private xOf({ position }: Touch): number {
    return this.touchLayer.toLocal(position).x;
  }

  private drop(touch: Touch): void {
    const { target } = this;
    this.finger = undefined;
    if (!target || !this.isAimed) return;
    this.isAimed = false;
    this.targetFruit = undefined;
    target.moveTo(this.xOf(touch));
    this.fruitLayer.append(target.node);
    target.touchDownSet();
    this.after(nextDelay, this.randInitFruit);
  }

  // Merges

  addScore(points: number, at: Point): void {
    HCDXG_Controller.currScore += points;
    this.scoreChanged();
    risingPoints(this.effectLayer, points, at);
  }

  onGrown(fruit: Pb_HCDXG_Fruit): void {
    HCDXG_Controller.setMaxFruitType(fruit.type);
    this.fruitHeight = Math.max(...this.pieces.filter(({ hasLanded }) => hasLanded).map(({ top }) => top));
    this.createHcEffect(fruit);
  }

  createHcEffect({ node }: Pb_HCDXG_Fruit): void {
    playFigure(this.effectLayer, 'merge', node.position, 'idle', node.width / burstWidth);
  }

  override update(seconds: number): void {
    super.update(seconds);
    const isPlaying = HCDXG_Controller.isGamePlaying();
    const isHigh = this.fruitHeight > this.overLineHeight - WarningLineDistance;
    this.line.active = isPlaying && isHigh && this.fruitLayer.children.length > fewPieces;
    this.aim.active = !!this.target;
    if (this.target) this.aim.x = this.target.node.x;
  }

  // The end

  /** The pieces burst, the newest first. */
  gameOver(): void {
    if (!HCDXG_Controller.isGamePlaying()) return;
    const { landId, currScore } = HCDXG_Controller;
    HCDXG_Controller.gameStatus = GameStatus.WaiOver;
    gd.miniGame.sendGetMerge2Reward(landId, currScore, true);
    this.cancelAll();
    this.targetFruit = undefined;
    this.targetFruitLayer.clearChildren();
    const { pieces } = this;
    for (const [index, piece] of pieces.entries()) {
      piece.actDestroy(endPause + burstPause * (pieces.length - index));
    }
    this.after(endPause + burstPause * pieces.length, () => this.cleared());
  }
}
