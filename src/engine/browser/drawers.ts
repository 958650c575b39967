import {
  Container,
  Graphics,
  Matrix,
  NineSliceSprite,
  Sprite as PixiSprite,
  Texture,
  TilingSprite,
} from 'pixi.js';
import type { Component } from '../core/component';
import type { Node } from '../core/node';
import { FigurePlayer } from '../visuals/figure-player';
import { Label } from '../visuals/label';
import { Spotlight } from '../visuals/spotlight';
import { Sprite } from '../visuals/sprite';
import type { Texts } from './text';
import type { Textures } from './textures';

/** What drawers share. */
export interface Means {
  textures: Textures;
  texts: Texts;
}

/** Keeps the picture of one component up to date within its node's container. */
export interface Drawer {
  readonly picture: Container;
  refresh(): void;
  destroy(): void;
}

/** Places a picture over its node's box; pictures count downwards from their top left corner. */
function cover(picture: Container, node: Node): void {
  const { x, y, height } = node.box;
  picture.position.set(x, -(y + height));
}

export class SpriteDrawer implements Drawer {
  picture: PixiSprite | NineSliceSprite | TilingSprite = new PixiSprite();

  constructor(
    private readonly sprite: Sprite,
    private readonly means: Means,
  ) {}

  refresh(): void {
    const { sprite } = this;
    const { node, picture: shown } = sprite;
    const texture = shown && sprite.enabled ? this.#texture() : undefined;
    this.#shape(sprite.mode);
    const { picture } = this;
    if (!texture || !shown || node.width <= 0 || node.height <= 0) {
      picture.texture = Texture.EMPTY;
      return;
    }
    picture.texture = texture;
    cover(picture, node);
    picture.tint = sprite.tint;
    const scale = shown.entry.scale ?? 1;
    if (picture instanceof NineSliceSprite) {
      const [left, top, right, bottom] = shown.entry.border ?? [0, 0, 0, 0];
      picture.leftWidth = left * scale;
      picture.topHeight = top * scale;
      picture.rightWidth = right * scale;
      picture.bottomHeight = bottom * scale;
      picture.scale.set(1 / scale);
      picture.width = node.width * scale;
      picture.height = node.height * scale;
    } else if (picture instanceof TilingSprite) {
      picture.tileScale.set(1 / scale);
      picture.setSize(node.width, node.height);
    } else picture.setSize(node.width, node.height);
  }

  /** A plain sprite that can stand for its whole node, as long as that has nothing else to show. */
  get single(): PixiSprite | undefined {
    return this.picture.constructor === PixiSprite ? (this.picture as PixiSprite) : undefined;
  }

  /** The sprite is all that its node shows. */
  isAlone(node: Node): boolean {
    return node.components.every(
      (component) => component === this.sprite || !drawerTypes.some((type) => component instanceof type),
    );
  }

  /** Brings a sprite that stands for its node up to date; the node's place is the renderer's to set. */
  refreshSingle(single: PixiSprite): boolean {
    const { sprite } = this;
    if (sprite.mode === 'tiled' || (sprite.mode === 'sliced' && sprite.picture?.entry.border)) return false;
    const shown = sprite.enabled && sprite.node.width > 0 && sprite.node.height > 0;
    single.texture = (shown && this.#texture()) || Texture.EMPTY;
    single.tint = sprite.tint;
    single.anchor.set(sprite.node.anchorX, 1 - sprite.node.anchorY);
    return true;
  }

  #texture(): Texture | undefined {
    const { picture, mode, fill, fillFrom, grey } = this.sprite;
    if (!picture) return undefined;
    if (grey) return this.means.textures.grey(picture);
    if (mode !== 'filled' || fill >= 1) return this.means.textures.get(picture);
    return this.means.textures.part(picture, fill, fillFrom);
  }

  #shape(mode: Sprite['mode']): void {
    const sliced = mode === 'sliced' && !!this.sprite.picture?.entry.border;
    const type = sliced ? NineSliceSprite : mode === 'tiled' ? TilingSprite : PixiSprite;
    if (this.picture.constructor === type) return;
    const old = this.picture;
    const texture = Texture.EMPTY;
    this.picture =
      type === TilingSprite
        ? new TilingSprite({ texture })
        : sliced
          ? new NineSliceSprite({ texture })
          : new PixiSprite({ texture });
    this.picture.zIndex = old.zIndex;
    old.parent?.addChild(this.picture);
    old.destroy();
  }

  destroy(): void {
    this.picture.destroy();
  }
}

class LabelDrawer implements Drawer {
  readonly picture = new PixiSprite();
  #key: string | undefined;

  constructor(
    private readonly label: Label,
    private readonly means: Means,
  ) {}

  refresh(): void {
    const { label, picture } = this;
    const { node, layout } = label;
    const old = this.#key;
    this.#key = undefined;
    picture.visible = label.enabled && layout.runs.length > 0;
    if (picture.visible) {
      const { key, texture, margin } = this.means.texts.take(label);
      this.#key = key;
      picture.texture = texture;
      const { x, y, width, height } = node.box;
      const left = Math.min(...layout.runs.map((run) => run.x));
      const free = label.fit === 'grow' ? 0 : Math.min(0, left);
      picture.position.set(
        x + (label.fit === 'grow' ? (width - layout.width) / 2 : free) - margin,
        -(y + height / 2 + layout.height / 2) - margin,
      );
    } else picture.texture = Texture.EMPTY;
    if (old !== undefined) this.means.texts.release(old);
  }

  destroy(): void {
    if (this.#key !== undefined) this.means.texts.release(this.#key);
    this.picture.destroy();
  }
}

class SpotlightDrawer implements Drawer {
  readonly picture = new Graphics();

  constructor(private readonly light: Spotlight) {}

  refresh(): void {
    const { light, picture } = this;
    const { x, y, width, height } = light.node.box;
    picture.clear();
    picture.visible = light.enabled;
    picture.rect(x, -(y + height), width, height).fill({ color: light.color, alpha: light.shade / 255 });
    const { hole } = light;
    if (hole) picture.roundRect(hole.x, -(hole.y + hole.height), hole.width, hole.height, light.corner).cut();
  }

  destroy(): void {
    this.picture.destroy();
  }
}

class FigureDrawer implements Drawer {
  readonly picture = new Container();
  #parts: PixiSprite[] = [];
  #matrix = new Matrix();

  constructor(
    private readonly player: FigurePlayer,
    private readonly means: Means,
  ) {}

  refresh(): void {
    const { player, picture } = this;
    const pose = player.pose;
    picture.visible = player.enabled && pose !== undefined;
    picture.tint = player.tint;
    const count = pose?.count ?? 0;
    for (let i = 0; i < count; i++) {
      const part = pose!.parts[i]!;
      const shown = player.picture(part.picture);
      const texture = shown && this.means.textures.get(shown);
      const sprite = this.#part(i);
      sprite.visible = texture !== undefined;
      if (!texture || !shown) continue;
      if (sprite.texture !== texture) sprite.texture = texture;
      const scale = 1 / (shown.entry.scale ?? 1);
      // The figure's matrices have y up, the renderer's y down: both ends are turned over.
      this.#matrix.set(part.a * scale, -part.b * scale, -part.c * scale, part.d * scale, part.x, -part.y);
      sprite.setFromMatrix(this.#matrix);
      sprite.alpha = part.alpha;
      sprite.tint = part.tint;
    }
    for (let i = count; i < this.#parts.length; i++) this.#parts[i]!.visible = false;
  }

  #part(index: number): PixiSprite {
    let sprite = this.#parts[index];
    if (!sprite) {
      sprite = new PixiSprite({ anchor: 0.5 });
      this.#parts.push(sprite);
      this.picture.addChild(sprite);
    }
    return sprite;
  }

  destroy(): void {
    this.picture.destroy({ children: true });
  }
}

const drawerTypes = [Sprite, Label, FigurePlayer, Spotlight];

/** The drawer for a component that draws, or nothing for one that doesn't. */
export function drawerFor(component: Component, means: Means): Drawer | undefined {
  if (component instanceof Sprite) return new SpriteDrawer(component, means);
  if (component instanceof Label) return new LabelDrawer(component, means);
  if (component instanceof FigurePlayer) return new FigureDrawer(component, means);
  if (component instanceof Spotlight) return new SpotlightDrawer(component);
  return undefined;
}
