import { AlphaFilter, Container, Graphics, type Sprite as PixiSprite, WebGLRenderer } from 'pixi.js';
import 'pixi.js/filters';
import type { Sheet } from '#engine/assets/kinds';
import { shiftOf } from '#engine/core/camera';
import type { Component } from '#engine/core/component';
import type { Node } from '#engine/core/node';
import { Change, type Renderer } from '#engine/core/stage';
import { view } from '#engine/core/view';
import { FigurePlayer } from '#engine/visuals/figurePlayer';
import { type Drawer, drawerFor, SpriteDrawer } from './drawers';
import { Texts } from './text';
import { Textures } from './textures';

/** A node on the screen: its container, with the pictures of its components below those of its children. */
class NodeView {
  container = new Container();
  readonly drawers = new Map<Component, Drawer>();
  mask: Graphics | undefined;
  /** Drawn by another camera than its parent, so that it has to follow both. */
  isBorder = false;
  /** The container is the one sprite that the node shows. */
  single: PixiSprite | undefined;
  fading: AlphaFilter | undefined;
}

/** No figure reaches farther from its point, in units of the view. */
const farthest = 260;

/** A figure on the node itself, or on a child that it moves. */
const holdsFigure = (node: Node): boolean =>
  node.get(FigurePlayer) !== null || node.children.some((child) => child.get(FigurePlayer));

const viewOf = (node: Node): NodeView => node.view as NodeView;

/** Draws the running nodes with WebGL. */
export class WebRenderer implements Renderer {
  private renderer = new WebGLRenderer<HTMLCanvasElement>();
  readonly textures = new Textures(
    this.renderer,
    (sheet) => {
      for (const node of this.showing(sheet)) node.lookChanged();
    },
    () => this.seenSheets(),
  );
  readonly texts = new Texts(this.renderer, () => this.lookAgain());
  private world = new Container();
  private running = new Set<Node>();
  private borders = new Set<Node>();
  private fresh: Node[] = [];
  /** Nodes with children that have appeared since the last frame. */
  private joined = new Set<Node>();

  /** Where the game draws nothing, its page may be seen. */
  async start(canvas: HTMLCanvasElement, isClear = false): Promise<void> {
    await this.renderer.init({
      canvas,
      width: view.width,
      height: view.height,
      // Without opacity it would still be added to what lies below.
      backgroundColor: isClear ? 0 : 0x2c4a3e,
      backgroundAlpha: isClear ? 0 : 1,
      antialias: false,
      powerPreference: 'high-performance',
      // Touches, keyboards and screen readers are the engine's business, not the renderer's.
      skipExtensionImports: true,
    } as Parameters<WebGLRenderer['init']>[0]);
    // The renderer brings back its own things, but neither texts nor sheets, of which it has no copies.
    canvas.addEventListener('webglcontextrestored', () => {
      this.textures.forget();
      this.drawTextsAnew();
    });
  }

  get isComplete(): boolean {
    return this.textures.isComplete;
  }

  /** The canvas has so many pixels, for the whole visible area. */
  resize(pixelsWide: number, pixelsHigh: number): void {
    this.renderer.resize(pixelsWide, pixelsHigh);
    const scale = pixelsWide / view.width;
    this.world.scale.set(scale);
    this.world.position.set(0, pixelsHigh);
    this.textures.resolution = scale;
    if (scale === this.texts.resolution) return;
    this.texts.resolution = scale;
    this.drawTextsAnew();
  }

  private drawTextsAnew(): void {
    this.texts.forget();
    this.lookAgain();
  }

  appear(node: Node): void {
    this.running.add(node);
    if (node.view) {
      viewOf(node).container.visible = true;
      // What it shows may have been freed or changed while it rested.
      node.lookChanged();
    } else {
      node.view = new NodeView();
      this.fresh.push(node);
    }
    if (node.parent) this.joined.add(node.parent);
    else this.world.addChild(viewOf(node).container);
  }

  disappear(node: Node): void {
    this.running.delete(node);
    viewOf(node).container.visible = false;
  }

  forget(node: Node): void {
    this.running.delete(node);
    this.borders.delete(node);
    this.joined.delete(node);
    const known = node.view as NodeView | undefined;
    if (!known) return;
    node.view = undefined;
    known.container.removeFromParent();
    known.mask?.destroy();
    known.fading?.destroy();
    for (const drawer of known.drawers.values()) drawer.destroy();
    if (!known.single) known.container.destroy();
  }

  draw(changed: readonly Node[]): void {
    for (const node of this.fresh.splice(0)) {
      if (!node.view) continue;
      this.look(node);
      this.layer(node);
      this.pose(node);
    }
    for (const node of this.joined) this.order(node);
    this.joined.clear();
    for (const node of changed) {
      const { changes } = node;
      node.changes = 0;
      if (!node.view) continue;
      if (changes & Change.Place) this.place(node);
      if (changes & Change.Pose) this.pose(node);
      if (changes & Change.Look) this.look(node);
      else if (changes & Change.Motion) this.moveOn(node);
      if (changes & Change.Order) this.order(node);
      if (changes & Change.Layer) this.layer(node);
    }
    for (const node of this.borders) this.place(node);
    this.textures.turn();
    this.renderer.render(this.world);
  }

  private place(node: Node): void {
    const { container, isBorder } = viewOf(node);
    if (isBorder) {
      const own = shiftOf(node.layer);
      const parent = node.parent ? shiftOf(node.parent.layer) : { x: 0, y: 0 };
      container.position.set(node.x - own.x + parent.x, -(node.y - own.y + parent.y));
    } else container.position.set(node.x, -node.y);
  }

  private pose(node: Node): void {
    const { container, single } = viewOf(node);
    if (single) {
      const { orig } = single.texture;
      single.scale.set((node.scaleX * node.width) / orig.width, (node.scaleY * node.height) / orig.height);
    } else container.scale.set(node.scaleX, node.scaleY);
    container.angle = -node.angle;
    this.fade(node);
  }

  /** The parts of a figure would shine through each other: it fades as one picture. */
  private fade(node: Node): void {
    const known = viewOf(node);
    const alpha = node.opacity / 255;
    if (alpha === 0 || alpha === 1 || !holdsFigure(node)) {
      known.container.alpha = alpha;
      if (!known.fading) return;
      known.container.filters = null;
      known.fading.destroy();
      known.fading = undefined;
      return;
    }
    if (!known.fading) {
      known.fading = new AlphaFilter();
      known.container.filters = [known.fading];
    }
    known.container.alpha = 1;
    known.fading.alpha = alpha;
  }

  /** What was hidden again before anybody saw it needs no pictures. It is looked at when it appears. */
  private look(node: Node): void {
    if (!this.running.has(node)) return;
    this.employ(node);
    const single = this.lonelySprite(node);
    if (!single) this.unfold(node);
    for (const drawer of viewOf(node).drawers.values()) drawer.refresh();
    if (single) this.fold(node, single);
    this.clip(node);
  }

  /** Animations that nobody can see aren't drawn. */
  private moveOn(node: Node): void {
    const { container, drawers } = viewOf(node);
    if (this.isOutOfSight(container)) return;
    for (const drawer of drawers.values()) drawer.refresh();
  }

  /** As far as the last frame knows, and whatever reaches beyond its point. */
  private isOutOfSight({ parentRenderGroup, relativeGroupTransform: { tx, ty } }: Container): boolean {
    if (!parentRenderGroup) return false;
    const { a, d, tx: left, ty: top } = parentRenderGroup.worldTransform;
    const { width, height } = this.renderer;
    const margin = farthest * this.world.scale.x;
    const [x, y] = [a * tx + left, d * ty + top];
    return x < -margin || x > width + margin || y < -margin || y > height + margin;
  }

  /** Every component that draws has a drawer, whose picture lies below the children. */
  private employ(node: Node): void {
    const { drawers } = viewOf(node);
    for (const [component, drawer] of drawers) {
      if (component.isValid) continue;
      this.unfold(node);
      drawer.destroy();
      drawers.delete(component);
    }
    node.components.forEach((component, index) => {
      if (drawers.has(component)) return;
      const drawer = drawerFor(component, this);
      if (!drawer) return;
      this.unfold(node);
      drawers.set(component, drawer);
      drawer.picture.zIndex = index - node.components.length;
      viewOf(node).container.addChild(drawer.picture);
    });
  }

  /** Most nodes show one picture and have no children: for them the sprite alone is enough. */
  private lonelySprite(node: Node): SpriteDrawer | undefined {
    const { drawers, isBorder } = viewOf(node);
    if (drawers.size !== 1 || node.children.length > 0 || node.clips || isBorder) return undefined;
    const [drawer] = drawers.values();
    return drawer instanceof SpriteDrawer && drawer.isPlain ? drawer : undefined;
  }

  private fold(node: Node, { picture }: SpriteDrawer): void {
    const known = viewOf(node);
    if (!known.single) {
      const { container } = known;
      this.replace(known, picture);
      container.destroy();
      known.single = picture as PixiSprite;
      this.place(node);
    }
    this.pose(node);
  }

  private unfold(node: Node): void {
    const known = viewOf(node);
    const { single } = known;
    if (!single) return;
    this.replace(known, new Container());
    known.single = undefined;
    single.position.set(0);
    single.angle = 0;
    single.alpha = 1;
    single.visible = true;
    single.zIndex = -1;
    known.container.addChild(single);
    for (const drawer of known.drawers.values()) drawer.refresh();
    this.place(node);
    this.pose(node);
  }

  /** Another container takes the place of the node's old one. */
  private replace(known: NodeView, next: Container): void {
    const { container: old } = known;
    const { parent } = old;
    next.zIndex = old.zIndex;
    next.visible = old.visible;
    next.removeFromParent();
    old.removeFromParent();
    parent?.addChild(next);
    known.container = next;
  }

  private clip(node: Node): void {
    const known = viewOf(node);
    if (!node.clips) {
      if (known.mask) known.container.mask = null;
      known.mask?.destroy();
      known.mask = undefined;
      return;
    }
    if (!known.mask) {
      known.mask = new Graphics();
      known.container.addChild(known.mask);
      known.container.mask = known.mask;
    }
    const { x, y, width, height } = node.box;
    known.mask
      .clear()
      .rect(x, -(y + height), width, height)
      .fill(0xffffff);
  }

  /** Brings the children's containers into the children's order. */
  private order(node: Node): void {
    if (!node.view) return;
    if (node.children.length > 0) this.unfold(node);
    const { container, drawers, mask, single } = viewOf(node);
    if (single) return;
    let count = drawers.size + (mask ? 1 : 0);
    node.children.forEach((child, index) => {
      const known = child.view as NodeView | undefined;
      if (!known) return;
      count += 1;
      if (known.container.parent !== container) container.addChild(known.container);
      known.container.zIndex = index;
    });
    container.sortableChildren = true;
    if (container.children.length > count) this.sendAway(node);
    this.fade(node);
  }

  /** Nodes that are no children any more leave the container. */
  private sendAway(node: Node): void {
    const { container, drawers, mask } = viewOf(node);
    const staying = new Set<unknown>([mask]);
    for (const drawer of drawers.values()) staying.add(drawer.picture);
    for (const child of node.children) staying.add((child.view as NodeView | undefined)?.container);
    for (const child of [...container.children]) if (!staying.has(child)) child.removeFromParent();
  }

  private layer(node: Node): void {
    const known = viewOf(node);
    known.isBorder = node.parent !== null && node.parent.layer !== node.layer;
    if (known.isBorder) {
      this.borders.add(node);
      this.unfold(node);
    } else this.borders.delete(node);
    // Such a tree moves as a whole with its camera, and its changes are no business of the others.
    known.container.isRenderGroup = known.isBorder;
    this.place(node);
  }

  private lookAgain(): void {
    for (const node of this.running) node.lookChanged();
  }

  /** The running nodes that need a sheet's image. */
  private *showing(sheet: Sheet): Generator<Node> {
    for (const node of this.running) {
      for (const drawer of viewOf(node).drawers.values()) if (drawer.sheets.includes(sheet)) yield node;
    }
  }

  private seenSheets(): Set<Sheet> {
    const seen = new Set<Sheet>();
    for (const node of this.running) {
      for (const { sheets } of viewOf(node).drawers.values()) for (const sheet of sheets) seen.add(sheet);
    }
    return seen;
  }
}
