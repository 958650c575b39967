import {
  type Atlas,
  assets,
  Button,
  call,
  InputBlocker,
  Layer,
  type Node,
  type Picture,
  type Point,
  part,
  prop,
  type Rect,
  type Size,
  Sprite,
  type Tween,
  to,
  tween,
  view,
} from '#engine';
import { BaseComponent } from './BaseComponent';
import { Define } from './Define';
import { Logger } from './Logger';
import { NodeFunc } from './NodeFunc';
import { NodeSeparates } from './NodeSeparates';

/** How dark the backdrop of a window is, of 255. */
const splashOpacity = 168;

export interface ScaleAction {
  target: Node;
  maxScale?: number;
  orginScale?: number;
  maxTime?: number;
  originTime?: number;
  minScale?: number;
  callback?: () => void;
}

/** The base of every view and window. `setupUi` sets it up once; then it is shown and hidden as often as wanted. */
export class BaseNode extends BaseComponent {
  /** How the window manager finds the window; `setConfig` sets them for each class. */
  static uiName = 'uiName';
  static prefabPath = '';
  static bundleName = '';

  /** The window layer on which the window manager puts it. */
  @prop uiZindex: number = Define.UILayerZindex.None;
  @prop enableBatch = true;
  /** Children that are drawn together with the like ones of other windows. */
  @prop separates: Node[] = [];
  @prop atlas: Atlas | null = null;
  /** The window's content, which pops in and is stretched with it. */
  @part({ optional: true }) nodeContent?: Node;

  protected m_bInit = true;
  protected m_scaleMax = 1;
  protected m_splash: Node | null = null;
  protected m_zIndex = 0;
  protected m_winWidth = 0;
  protected m_winHeight = 0;
  protected m_halfWinWid = 0;
  protected m_halfWinHei = 0;
  /** Bit number of the camera that draws the view: 25 the interface's, 0 the map's. */
  protected m_nodeLayer = 25;
  protected m_scaleAct: Tween | null = null;
  protected m__separates = new NodeSeparates(this);
  /** Set by the window manager; called by windows when their show animation has finished. */
  showComplete: (() => void) | null = null;

  get isInit(): boolean {
    return !this.m_bInit;
  }

  // Set-up

  /** Runs once, whoever calls it first: the backdrop, then `initialize`. */
  setupUi(): void {
    if (!this.m_bInit) return;
    this.m_bInit = false;
    this.setupSplash();
    this.initialize();
    this.m__separates.attach();
  }

  initialize(): void {}

  private setupSplash(): void {
    const splash = this.node.child('SpriteSplash');
    if (!splash) return;
    this.m_splash = splash;
    const sprite = splash.get(Sprite);
    if (sprite) sprite.tint = 0x000000;
    splash.resize(view.width, view.height);
    splash.opacity = splashOpacity;
    splash.active = true;
    // A button of its own keeps touches from what lies below, and can be given a handler.
    if (!splash.get(Button)) splash.add(Button, { zoom: 1 });
  }

  /** Back to the state of rest in which it is used again. */
  resetClear(): void {
    this.node.place(0, 0);
    this.m__separates.recoverSeparates();
    this.node.opacity = 255;
    this.node.scale = 1;
    this.node.angle = 0;
  }

  resetWidget(): void {
    this.node.resize(view.width, view.height);
    this.nodeContent?.resize(view.width, view.height);
  }

  override onEnable(): void {
    super.onEnable();
    this.m_winWidth = view.width;
    this.m_winHeight = view.height;
    this.m_halfWinWid = view.width / 2;
    this.m_halfWinHei = view.height / 2;
  }

  // Showing

  show(): void {
    this.setCActive(true);
  }
  hide(): void {
    this.setCActive(false);
  }
  playShow(): void {
    this.setCActive(true);
  }
  playHide(): void {
    this.setCActive(false);
  }
  setCActive(active: boolean): void {
    this.node.active = active;
  }

  protected _scaleToMaxAction(action: ScaleAction): void {
    const { target, orginScale = this.m_scaleMax, maxTime = 0.2, originTime = 0.1, callback } = action;
    const { maxScale = this.m_scaleMax + 0.1, minScale = orginScale } = action;
    target.active = true;
    target.scale = minScale;
    this.m_scaleAct?.stop();
    this.m_scaleAct = tween(
      target,
      to(maxTime, { scale: maxScale }),
      to(originTime, { scale: orginScale }),
      call(() => callback?.()),
    );
  }

  /** Pops the content in. */
  protected _tipNodeScaleToMax(callback?: () => void): void {
    if (!this.nodeContent) return;
    const pop = { minScale: 0, maxScale: 1.05, maxTime: 0.15, orginScale: 1, originTime: 0.1 };
    this._scaleToMaxAction({ target: this.nodeContent, ...pop, callback });
  }

  // The backdrop

  setSplashActive(active: boolean): void {
    if (this.m_splash?.isValid) this.m_splash.active = active;
  }

  setSplashOpacity(opacity: number): void {
    if (this.m_splash?.isValid) this.m_splash.opacity = opacity;
  }

  /** The backdrop calls the method when it is tapped. */
  setSplashClick(handler: string): void {
    if (this.m_splash) this.registButtonClick(this.m_splash, handler, '', 1);
  }

  // Touches

  /** Whether touches on the node stop there or also reach what is drawn below. */
  swallowTouches(node: Node | undefined, swallows = false): void {
    NodeFunc.swallowTouches(node ?? this.node, swallows);
  }

  addBlockInputEvents(): void {
    this.node.need(InputBlocker);
  }

  /** The button calls the method of this component. */
  registButtonClick(button: Node | undefined, handler: string, custom = '', zoomScale?: number): void {
    this.registFileButtonClick(this.constructor.name, button, handler, custom, zoomScale);
  }

  registFileButtonClick(
    fileName: string,
    button: Node | undefined,
    handle: string,
    custom = '',
    zoomScale?: number,
  ): void {
    if (!button?.isValid) return;
    NodeFunc.addClickEventHandler({ target: this.node, fileName, handle, button, custom, zoomScale });
  }

  // The camera that draws it

  protected _transNodeLayer(): void {
    if (this.node?.isValid) this.node.layer = 1 << this.m_nodeLayer;
    else Logger.all(`${this.name} has no valid node to change the layer of`);
  }

  transMapLayer(): void {
    this.m_nodeLayer = 0;
    this._transNodeLayer();
  }

  static transMapLayer(node: Node): void {
    node.layer = Layer.Map;
  }

  transUI2DLayer(): void {
    this.m_nodeLayer = 25;
    this._transNodeLayer();
  }

  // Geometry of the own node

  setZindex(z: number): void {
    this.m_zIndex = z;
    this.node.index = z;
  }

  setPosition(position: Point): void {
    this.node.position = position;
    this.m__separates.reSeparates();
  }

  /** An opacity of 0 counts as none given: fully opaque. */
  setOpacity(opacity: number): void {
    this.node.opacity = opacity || 255;
  }

  get winWidth(): number {
    return view.width;
  }
  get winHeight(): number {
    return view.height;
  }

  get posX(): number {
    return this.node.x;
  }
  set posX(x: number) {
    this.setPosition({ x, y: this.node.y });
  }
  get posY(): number {
    return this.node.y;
  }
  set posY(y: number) {
    this.setPosition({ x: this.node.x, y });
  }

  get scaleX(): number {
    return this.node.scaleX;
  }
  set scaleX(scale: number) {
    this.node.scaleX = scale;
  }
  get scaleY(): number {
    return this.node.scaleY;
  }
  set scaleY(scale: number) {
    this.node.scaleY = scale;
  }

  get contentWidth(): number {
    return this.node.width;
  }
  set contentWidth(width: number) {
    this.node.width = width;
  }
  get contentHeight(): number {
    return this.node.height;
  }
  set contentHeight(height: number) {
    this.node.height = height;
  }
  get contentSize(): Size {
    return this.node.size;
  }
  get getRect(): Rect {
    return this.node.bounds;
  }

  /** Where a node lies, measured from the middle of the visible area. A window that still pops in counts as open. */
  toCenterVec(node: Node, dx = 0, dy = 0): Point {
    const { x, y } = NodeFunc.convertToCenter(NodeFunc.openPosition(node));
    return { x: x + dx, y: y + dy };
  }

  // Assets

  getSpriteFrame(name: string): Picture | null {
    return this.atlas?.frame(name) ?? null;
  }

  /** Keeps a loaded asset by its id. */
  protected __custom_addref_asset(uuid: string): void {
    assets.byId(uuid)?.retain();
  }

  protected __custom_decref_asset(uuid: string): void {
    assets.byId(uuid)?.release();
  }

  // The safe area, measured from the middle of the visible area

  static get safeAreaHeigth(): number {
    return (view.height - view.safe.height) / 2;
  }
  static get safeAreaTopY(): number {
    return view.height / 2 - BaseNode.safeAreaHeigth;
  }
  static get safeAreaWidth(): number {
    return view.safe.width < 0 ? -view.safe.width : (view.width - view.safe.width) / 2;
  }
  static get safeAreaLeftX(): number {
    return -view.width / 2 + BaseNode.safeAreaWidth;
  }
  static get safeAreaRightX(): number {
    return view.width / 2 - BaseNode.safeAreaWidth;
  }

  // Geometry of any node

  static setZIndex(node: Node | undefined, z = 0): void {
    if (node) node.index = z;
  }
  static getZIndex(node: Node | undefined): number | undefined {
    return node?.index;
  }
  static setContentHeight(node: Node, height: number): void {
    node.height = height;
  }
  static setContentWidth(node: Node, width: number): void {
    node.width = width;
  }
  static setContentSize(node: Node, size: Size): void {
    node.size = size;
  }
  static getContentWidth(node: Node): number {
    return node.width;
  }
  static getContentHeight(node: Node): number {
    return node.height;
  }
  static getContentSize(node: Node): Size {
    return node.size;
  }
  static setPosX(node: Node, x: number): void {
    node.x = x;
  }
  static getPosX(node: Node): number {
    return node.x;
  }
  static setPosY(node: Node, y: number): void {
    node.y = y;
  }
  static getPosY(node: Node): number {
    return node.y;
  }
  static getScaleX(node: Node): number {
    return node.scaleX;
  }
  static getScaleY(node: Node): number {
    return node.scaleY;
  }
  static setScaleX(node: Node, scale: number): void {
    node.scaleX = scale;
  }
  static setScaleY(node: Node, scale: number): void {
    node.scaleY = scale;
  }
  static setScale(node: Node, scale: number): void {
    node.scale = scale;
  }
  static setPosition(node: Node, position: Point): void {
    node.position = position;
  }
  static setAnchorX(node: Node, anchor = 0.5): void {
    node.anchorX = anchor;
  }
  static setAnchorY(node: Node, anchor = 0.5): void {
    node.anchorY = anchor;
  }
  static setOpacity(node: Node | undefined, opacity: number): void {
    if (node?.isValid) node.opacity = opacity;
  }
  static getRect(node: Node): Rect {
    return node.bounds;
  }
  /** Scales the node so that it is this wide. */
  static setLimitScaleByWidth(node: Node, width: number): void {
    node.scale = width / node.width;
  }
  static setLimitScaleByHeight(node: Node, height: number): void {
    node.scale = height / node.height;
  }
}
