import { Rectangle, Texture, TextureSource, type WebGLRenderer } from 'pixi.js';

/** Pixels on each side of a page. */
const pageSide = 1024;
/** Texts larger than this get a page of their own. */
const largest = 512;
/** Heights are rounded up to this step, so that texts of nearly one height share a shelf. */
const shelfStep = 8;

interface Gap {
  x: number;
  width: number;
}

/** A strip of a page. Its free stretches stand in order, never two side by side. */
interface Shelf {
  y: number;
  height: number;
  gaps: Gap[];
}

/** A place on a page. */
export interface PageSlot {
  page: TextPage;
  shelf: Shelf;
  x: number;
  width: number;
}

/** A texture that holds many small texts, so that they are drawn together. */
class TextPage {
  readonly source: TextureSource;
  users = 0;
  private shelves: Shelf[] = [];
  private top = 0;

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    // Nothing could paint it anew if the renderer dropped it.
    this.source = new TextureSource({
      width,
      height,
      alphaMode: 'premultiply-alpha-on-upload',
      autoGarbageCollect: false,
    });
  }

  take(width: number, height: number): PageSlot | undefined {
    const shelf = this.shelfFor(width, height);
    const gap = shelf?.gaps.find((free) => free.width >= width);
    if (!shelf || !gap) return undefined;
    const { x } = gap;
    gap.x += width;
    gap.width -= width;
    if (gap.width === 0) shelf.gaps.splice(shelf.gaps.indexOf(gap), 1);
    this.users += 1;
    return { page: this, shelf, x, width };
  }

  private shelfFor(width: number, height: number): Shelf | undefined {
    const free = this.shelves.find(
      (shelf) => shelf.height === height && shelf.gaps.some((gap) => gap.width >= width),
    );
    if (free || this.top + height > this.height) return free;
    const shelf = { y: this.top, height, gaps: [{ x: 0, width: this.width }] };
    this.shelves.push(shelf);
    this.top += height;
    return shelf;
  }

  give({ shelf, x, width }: PageSlot): void {
    this.users -= 1;
    if (this.users === 0) {
      this.shelves = [];
      this.top = 0;
      return;
    }
    const { gaps } = shelf;
    const next = gaps.findIndex((gap) => gap.x > x);
    const at = next < 0 ? gaps.length : next;
    const before = gaps[at - 1];
    const after = gaps[at];
    const joinsBefore = before !== undefined && before.x + before.width === x;
    const joinsAfter = after !== undefined && x + width === after.x;
    if (joinsBefore && joinsAfter) {
      before.width += width + after.width;
      gaps.splice(at, 1);
    } else if (joinsBefore) before.width += width;
    else if (joinsAfter) {
      after.x = x;
      after.width += width;
    } else gaps.splice(at, 0, { x, width });
  }
}

/** Small drawings packed into few textures. Each is uploaded by itself, which costs next to nothing. */
export class TextPages {
  private pages: TextPage[] = [];
  private part = document.createElement('canvas');

  constructor(private readonly renderer: WebGLRenderer) {}

  /** Puts the upper left part of a canvas on a page. What lies around it there must be empty. */
  add(canvas: HTMLCanvasElement, width: number, height: number): { slot: PageSlot; texture: Texture } {
    // The empty edge keeps out what its neighbour's place showed before.
    const slot = this.find(width + 1, Math.ceil((height + 1) / shelfStep) * shelfStep);
    const { source } = slot.page;
    const { gl, texture: textures } = this.renderer;
    // Of a page that is bound already, binding it again wouldn't make its unit the active one.
    textures.unbind(source);
    textures.bindSource(source, 0);
    const premultiplies = gl.getParameter(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL);
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true);
    const { x, width: across } = slot;
    const { y, height: high } = slot.shelf;
    if (this.renderer.context.webGLVersion === 2) {
      gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, across, high, gl.RGBA, gl.UNSIGNED_BYTE, canvas);
    } else {
      // WebGL 1 takes a canvas only as a whole.
      Object.assign(this.part, { width: across, height: high });
      this.part.getContext('2d')!.drawImage(canvas, 0, 0);
      gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, gl.RGBA, gl.UNSIGNED_BYTE, this.part);
    }
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, premultiplies);
    const frame = new Rectangle(slot.x, slot.shelf.y, width, height);
    return { slot, texture: new Texture({ source, frame }) };
  }

  private find(width: number, height: number): PageSlot {
    for (const page of this.pages) {
      const slot = page.take(width, height);
      if (slot) return slot;
    }
    const isLarge = Math.max(width, height) > largest;
    const page = isLarge ? new TextPage(width, height) : new TextPage(pageSide, pageSide);
    this.pages.push(page);
    return page.take(width, height)!;
  }

  remove(slot: PageSlot): void {
    const { page } = slot;
    page.give(slot);
    // The first one stays for the next texts.
    if (page.users > 0 || page === this.pages[0]) return;
    this.pages.splice(this.pages.indexOf(page), 1);
    page.source.destroy();
  }

  clear(): void {
    for (const page of this.pages.splice(0)) page.source.destroy();
  }
}
