import { Container, Graphics, NineSliceSprite, Sprite as PixiSprite, Texture, TilingSprite } from 'pixi.js';
import type { Picture, Sheet } from '#engine/assets/kinds';
import type { Component } from '#engine/core/component';
import { FigurePlayer } from '#engine/visuals/figurePlayer';
import { Label } from '#engine/visuals/label';
import { Spotlight } from '#engine/visuals/spotlight';
import { Sprite } from '#engine/visuals/sprite';
import { partOf } from './sheetTexture';
import type { DrawnText, Texts } from './text';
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
  /** Those whose images it needs. */
  readonly sheets: readonly Sheet[];
  destroy(): void;
}

const scaleOf = (picture: Picture): number => picture.entry.scale ?? 1;

/** The renderer takes a tile to be as large as the picture, or, if there is nothing else in its file, as its pixels there. */
const tileScaleOf = ({ textureMatrix, frame, orig }: Texture): number =>
  textureMatrix.isSimple ? orig.width / frame.width : 1;

export class SpriteDrawer implements Drawer {
  picture: PixiSprite | NineSliceSprite | TilingSprite = new PixiSprite();
  /** The shown part of a filled picture. */
  private part: Texture | undefined;

  constructor(
    private readonly sprite: Sprite,
    private readonly means: Means,
  ) {}

  /** Its picture is a simple sprite as large as the node, for which it can stand. */
  get isPlain(): boolean {
    return this.type === PixiSprite && this.sprite.mode !== 'whole';
  }

  private get type(): typeof PixiSprite | typeof NineSliceSprite | typeof TilingSprite {
    const { mode, picture } = this.sprite;
    if (mode === 'sliced' && picture?.entry.border) return NineSliceSprite;
    return mode === 'tiled' ? TilingSprite : PixiSprite;
  }

  refresh(): void {
    const { sprite } = this;
    const { node, picture: shown } = sprite;
    this.shape();
    const { picture } = this;
    picture.anchor.set(node.anchorX, 1 - node.anchorY);
    picture.tint = sprite.tint;
    const isSeen = sprite.enabled && node.width > 0 && node.height > 0 && sprite.fill > 0;
    picture.texture = (isSeen && shown && this.texture(shown)) || Texture.EMPTY;
    if (!shown || picture.texture === Texture.EMPTY) return;
    if (picture instanceof NineSliceSprite) this.stretch(picture, shown);
    else {
      if (picture instanceof TilingSprite)
        picture.tileScale.set(tileScaleOf(picture.texture) / scaleOf(shown));
      const { width, height } = this.extent(shown);
      picture.setSize(width, height);
    }
  }

  private extent({ width, height }: Picture): { width: number; height: number } {
    const { node, mode } = this.sprite;
    if (mode !== 'whole') return node.size;
    const scale = Math.min(node.width / width, node.height / height);
    return { width: width * scale, height: height * scale };
  }

  /** A sliced picture becomes shorter where only a part of it is shown, but not than its own ends. */
  private stretch(picture: NineSliceSprite, shown: Picture): void {
    const { node, fill, fillFrom } = this.sprite;
    const [left, top, right, bottom] = shown.entry.border!;
    const box = { ...node.box };
    if (fillFrom === 'left' || fillFrom === 'right') {
      box.width = Math.max(node.width * fill, Math.min(node.width, left + right));
      if (fillFrom === 'right') box.x += node.width - box.width;
    } else {
      box.height = Math.max(node.height * fill, Math.min(node.height, top + bottom));
      if (fillFrom === 'top') box.y += node.height - box.height;
    }
    const scale = scaleOf(shown);
    picture.leftWidth = left * scale;
    picture.topHeight = top * scale;
    picture.rightWidth = right * scale;
    picture.bottomHeight = bottom * scale;
    picture.scale.set(1 / scale);
    picture.anchor.set(0);
    picture.position.set(box.x, -(box.y + box.height));
    picture.width = box.width * scale;
    picture.height = box.height * scale;
  }

  private texture(shown: Picture): Texture | undefined {
    const { mode, fill, fillFrom, grey } = this.sprite;
    const whole = this.means.textures.get(shown, grey);
    if (!whole || mode !== 'filled' || fill === 1) return whole;
    this.part?.destroy();
    this.part = partOf(whole, fill, fillFrom);
    return this.part;
  }

  /** Another mode may need another kind of picture. */
  private shape(): void {
    const type = this.type;
    const old = this.picture;
    if (old.constructor === type) return;
    this.picture = new (type as new (options: { texture: Texture }) => PixiSprite)({
      texture: Texture.EMPTY,
    });
    this.picture.zIndex = old.zIndex;
    old.parent?.addChild(this.picture);
    old.destroy();
  }

  get sheets(): readonly Sheet[] {
    const { picture } = this.sprite;
    return picture ? [picture.sheet] : [];
  }

  destroy(): void {
    this.picture.destroy();
    this.part?.destroy();
  }
}

class LabelDrawer implements Drawer {
  /** Placed on whole pixels of the screen, as its letters were drawn for them. */
  readonly picture = new PixiSprite({ roundPixels: true });
  readonly sheets = [];
  private text: DrawnText | undefined;

  constructor(
    private readonly label: Label,
    private readonly means: Means,
  ) {}

  refresh(): void {
    const { label, picture } = this;
    const { node, layout } = label;
    const { texts } = this.means;
    const old = this.text;
    this.text = label.enabled && layout.runs.length > 0 ? texts.take(label) : undefined;
    picture.texture = this.text?.texture ?? Texture.EMPTY;
    if (this.text) {
      const { x, y, height } = node.box;
      const { margin } = this.text;
      picture.position.set(x + layout.left - margin, -(y + height / 2 + layout.height / 2) - margin);
      picture.scale.set(1 / texts.resolution);
    }
    if (old) texts.release(old);
  }

  destroy(): void {
    this.picture.destroy();
    if (this.text) this.means.texts.release(this.text);
  }
}

class SpotlightDrawer implements Drawer {
  readonly picture = new Graphics();
  readonly sheets = [];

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

/** A part of a figure. Its matrix is written as it is, not taken apart for the renderer to put together again. */
class PartPicture extends PixiSprite {
  put(a: number, b: number, c: number, d: number, x: number, y: number): void {
    this.localTransform.set(a, b, c, d, x, y);
    this._onUpdate();
  }

  override updateLocalTransform(): void {}
}

class FigureDrawer implements Drawer {
  readonly picture = new Container();
  private parts: PartPicture[] = [];
  /** Its parts may come one after another: nobody sees it before it was whole once. */
  private wasWhole = false;

  constructor(
    private readonly player: FigurePlayer,
    private readonly means: Means,
  ) {}

  refresh(): void {
    const { player, picture } = this;
    const pose = player.pose;
    picture.tint = player.tint;
    const count = pose?.count ?? 0;
    let isWhole = count > 0;
    for (let i = 0; i < count; i++) {
      const part = pose!.parts[i]!;
      const shown = player.picture(part.picture);
      const texture = shown && this.means.textures.get(shown);
      const sprite = this.part(i);
      sprite.visible = texture !== undefined;
      if (shown && !texture) isWhole = false;
      if (!texture || !shown) continue;
      sprite.texture = texture;
      const scale = 1 / scaleOf(shown);
      // The figure's matrices have y up, the renderer's y down: both ends are turned over.
      sprite.put(part.a * scale, -part.b * scale, -part.c * scale, part.d * scale, part.x, -part.y);
      sprite.alpha = part.alpha;
      sprite.tint = part.tint;
    }
    for (let i = count; i < this.parts.length; i++) this.parts[i]!.visible = false;
    this.wasWhole ||= isWhole;
    picture.visible = player.enabled && this.wasWhole;
  }

  private part(index: number): PartPicture {
    let sprite = this.parts[index];
    if (!sprite) {
      sprite = new PartPicture({ anchor: 0.5 });
      this.parts.push(sprite);
      this.picture.addChild(sprite);
    }
    return sprite;
  }

  get sheets(): readonly Sheet[] {
    return this.player.sheets;
  }

  destroy(): void {
    this.picture.destroy({ children: true });
  }
}

/** The drawer for a component that draws, or nothing for one that doesn't. */
export function drawerFor(component: Component, means: Means): Drawer | undefined {
  if (component instanceof Sprite) return new SpriteDrawer(component, means);
  if (component instanceof Label) return new LabelDrawer(component, means);
  if (component instanceof FigurePlayer) return new FigureDrawer(component, means);
  if (component instanceof Spotlight) return new SpotlightDrawer(component);
  return undefined;
}
