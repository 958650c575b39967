import { Container, Graphics, type Sprite as PixiSprite, WebGLRenderer } from 'pixi.js';
import type { Sheet } from '../assets/kinds';
import { shiftOf } from '../core/camera';
import type { Component } from '../core/component';
import type { Node } from '../core/node';
import { Change, type Renderer } from '../core/stage';
import { view } from '../core/view';
import { type Drawer, drawerFor, type Means, SpriteDrawer } from './drawers';
import { Texts } from './text';
import { Textures } from './textures';

/** A node on the screen: its container, with the pictures of its components below those of its children. */
class NodeView {
  container: Container = new Container();
  readonly drawers = new Map<Component, Drawer>();
  mask: Graphics | undefined;
  /** Drawn by another camera than its parent, so that it has to follow both. */
  isBorder = false;
  /** The one sprite that is the container itself: a node that shows a plain picture and nothing else. */
  single: PixiSprite | undefined;
}

const viewOf = (node: Node): NodeView => node.view as NodeView;

/** Draws the running nodes with WebGL. */
export class WebRenderer implements Renderer {
  readonly textures = new Textures((sheet) => this.#redraw(sheet));
  readonly texts = new Texts(1);
  #renderer = new WebGLRenderer<HTMLCanvasElement>();
  #means: Means = { textures: this.textures, texts: this.texts };
  #world = new Container();
  #running = new Set<Node>();
  #borders = new Set<Node>();
  #fresh: Node[] = [];

  async start(canvas: HTMLCanvasElement): Promise<void> {
    await this.#renderer.init({
      canvas,
      width: view.width,
      height: view.height,
      backgroundColor: 0x2c4a3e,
      antialias: false,
      powerPreference: 'high-performance',
      eventMode: 'none',
    } as Parameters<WebGLRenderer['init']>[0]);
  }

  /** The canvas has so many pixels, for the whole visible area. */
  resize(pixelsWide: number, pixelsHigh: number): void {
    this.#renderer.resize(pixelsWide, pixelsHigh);
    const scale = pixelsWide / view.width;
    this.#world.scale.set(scale);
    this.#world.position.set(0, pixelsHigh);
    const resolution = Math.min(2, Math.max(1, Math.ceil(scale * 2) / 2));
    if (resolution === this.texts.resolution) return;
    this.texts.resolution = resolution;
    for (const node of this.#running) node.lookChanged();
  }

  appear(node: Node): void {
    this.#running.add(node);
    const known = node.view as NodeView | undefined;
    if (known) {
      known.container.visible = true;
      // What it shows may have been freed or changed while it rested.
      node.lookChanged();
    } else {
      node.view = new NodeView();
      this.#fresh.push(node);
    }
    this.#joinParent(node);
  }

  #joinParent(node: Node): void {
    if (!node.parent) this.#world.addChild(viewOf(node).container);
    else if (node.parent.view) this.#order(node.parent);
  }

  disappear(node: Node): void {
    this.#running.delete(node);
    viewOf(node).container.visible = false;
  }

  forget(node: Node): void {
    this.#running.delete(node);
    this.#borders.delete(node);
    const known = node.view as NodeView | undefined;
    if (!known) return;
    node.view = undefined;
    known.container.removeFromParent();
    known.mask?.destroy();
    for (const drawer of known.drawers.values()) drawer.destroy();
    if (!known.single) known.container.destroy();
  }

  draw(changed: readonly Node[]): void {
    for (const node of this.#fresh.splice(0)) {
      if (!node.view) continue;
      this.#place(node);
      this.#look(node);
      this.#order(node);
      this.#layer(node);
    }
    for (const node of changed) {
      if (!node.view) continue;
      if (node.changes & Change.Place) this.#place(node);
      if (node.changes & Change.Look) this.#look(node);
      if (node.changes & Change.Order) this.#order(node);
      if (node.changes & Change.Layer) this.#layer(node);
    }
    for (const node of this.#borders) this.#place(node);
    this.textures.sweep();
    this.#renderer.render(this.#world);
  }

  #place(node: Node): void {
    const { container, isBorder, single } = viewOf(node);
    if (isBorder) {
      const own = shiftOf(node.layer);
      const parent = node.parent ? shiftOf(node.parent.layer) : { x: 0, y: 0 };
      container.position.set(node.x - own.x + parent.x, -(node.y - own.y + parent.y));
    } else container.position.set(node.x, -node.y);
    if (single) {
      const { orig } = single.texture;
      single.scale.set((node.scaleX * node.width) / orig.width, (node.scaleY * node.height) / orig.height);
    } else container.scale.set(node.scaleX, node.scaleY);
    container.angle = -node.angle;
    container.alpha = node.opacity / 255;
  }

  #look(node: Node): void {
    if (this.#refreshSingle(node)) return;
    this.#unfold(node);
    const { container, drawers } = viewOf(node);
    for (const [component, drawer] of drawers) {
      if (component.isValid) continue;
      drawer.destroy();
      drawers.delete(component);
    }
    let depth = -node.components.length;
    for (const component of node.components) {
      depth += 1;
      let drawer = drawers.get(component);
      if (!drawer) {
        drawer = drawerFor(component, this.#means);
        if (!drawer) continue;
        drawers.set(component, drawer);
        drawer.picture.zIndex = depth - 1;
        container.addChild(drawer.picture);
      }
      drawer.refresh();
    }
    this.#clip(node);
    this.#fold(node);
  }

  /** A folded node whose picture changes stays folded as long as it is the only thing to show. */
  #refreshSingle(node: Node): boolean {
    const known = viewOf(node);
    if (!known.single || node.clips) return false;
    const [drawer] = known.drawers.values();
    if (drawer instanceof SpriteDrawer && drawer.isAlone(node) && drawer.refreshSingle(known.single)) {
      this.#place(node);
      return true;
    }
    return false;
  }

  /** Most nodes show one picture and have no children: for them the sprite alone is enough. */
  #fold(node: Node): void {
    const known = viewOf(node);
    const [drawer] = known.drawers.values();
    if (known.drawers.size !== 1 || !(drawer instanceof SpriteDrawer) || !drawer.single) return;
    if (node.children.length > 0 || known.mask) return;
    const { single } = drawer;
    this.#swap(known, single);
    known.single = single;
    drawer.refreshSingle(single);
    this.#place(node);
  }

  #unfold(node: Node): void {
    const known = viewOf(node);
    const { single } = known;
    if (!single) return;
    const container = new Container();
    this.#swap(known, container);
    known.single = undefined;
    single.anchor.set(0);
    single.angle = 0;
    single.alpha = 1;
    single.visible = true;
    single.zIndex = -1;
    container.addChild(single);
    this.#place(node);
  }

  /** Another container takes the place of the node's old one. */
  #swap(known: NodeView, next: Container): void {
    const old = known.container;
    next.zIndex = old.zIndex;
    next.visible = old.visible;
    const { parent } = old;
    old.removeFromParent();
    if (parent) parent.addChild(next);
    else next.removeFromParent();
    if (old !== known.single) old.destroy();
    known.container = next;
  }

  #clip(node: Node): void {
    const known = viewOf(node);
    if (!node.clips) {
      known.mask?.destroy();
      known.mask = undefined;
      known.container.mask = null;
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
  #order(node: Node): void {
    if (node.children.length > 0) this.#unfold(node);
    const { container } = viewOf(node);
    const wanted = new Set<Container>();
    node.children.forEach((child, index) => {
      const known = child.view as NodeView | undefined;
      if (!known) return;
      wanted.add(known.container);
      if (known.container.parent !== container) container.addChild(known.container);
      if (known.container.zIndex !== index) known.container.zIndex = index;
    });
    const own = new Set<Container>([...viewOf(node).drawers.values()].map((drawer) => drawer.picture));
    const { mask } = viewOf(node);
    for (const child of [...container.children]) {
      if (!wanted.has(child) && !own.has(child) && child !== mask) container.removeChild(child);
    }
    container.sortableChildren = true;
  }

  #layer(node: Node): void {
    const known = viewOf(node);
    known.isBorder = node.parent !== null && node.parent.layer !== node.layer;
    if (known.isBorder) this.#borders.add(node);
    else this.#borders.delete(node);
    this.#place(node);
  }

  /** A sheet has come or gone: everything that shows it is looked at again. */
  #redraw(_sheet: Sheet): void {
    for (const node of this.#running) node.lookChanged();
  }
}
