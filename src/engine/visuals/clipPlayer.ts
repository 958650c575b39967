import { assets } from '#engine/assets/assets';
import { type ClipAsset, FigureAsset } from '#engine/assets/bundle';
import type { ClipDocument, ClipTrack } from '#engine/assets/clip';
import { Component } from '#engine/core/component';
import type { Node } from '#engine/core/node';
import { easings } from '#engine/core/tween';
import { prop } from '#engine/prefab/fields';
import { FigurePlayer } from './figurePlayer';
import { Sprite } from './sprite';

/** Plays clips on its node: pictures in turn on the node's sprite, figures, and movements of the nodes below. */
export class ClipPlayer extends Component {
  /** Documents, or assets that hold one. The first is the one to play when none is named. */
  @prop clips: (ClipDocument | ClipAsset)[] = [];
  /** Starts the first clip as soon as the node runs. */
  @prop playsAtOnce = false;
  /** Called when a clip that doesn't repeat has ended. */
  onEnd: ((player: ClipPlayer, clip: string) => void) | undefined;

  private _current: ClipDocument | undefined;
  private time = 0;
  private playing = false;

  get names(): string[] {
    return this.clips.map((clip) => documentOf(clip).name);
  }

  /** The name of the clip that plays or was played last, "" for none. */
  get current(): string {
    return this._current?.name ?? '';
  }

  override start(): void {
    if (this.playsAtOnce && !this._current) this.play();
  }

  /** Starts a clip from its beginning; an unknown name is left alone. */
  play(name = this.names[0]): void {
    const clip = this.clips.map(documentOf).find((document) => document.name === name);
    if (!clip) return;
    this._current = clip;
    this.time = 0;
    this.playing = true;
    this.show(clip, 0);
    if (clip.figure) this.startFigure(clip, clip.figure);
  }

  pause(): void {
    this.playing = false;
    this.moveFigure(false);
  }

  resume(): void {
    this.playing = this._current !== undefined;
    this.moveFigure(this.playing);
  }

  stop(): void {
    this.playing = false;
    this.time = 0;
    this.moveFigure(false);
  }

  private startFigure(clip: ClipDocument, { path, animation }: NonNullable<ClipDocument['figure']>): void {
    const player = this.node.need(FigurePlayer);
    player.speed = 1;
    player.play(animation, clip.loop);
    assets.common.load(path, FigureAsset, (error, asset) => {
      if (error) console.error(error.message);
      else if (asset && this.isValid && this._current?.figure?.path === path) player.asset = asset;
    });
  }

  /** The figure's own player moves it on. */
  private moveFigure(moves: boolean): void {
    const player = this._current?.figure && this.node.get(FigurePlayer);
    if (player) player.speed = moves ? 1 : 0;
  }

  override update(seconds: number): void {
    const clip = this._current;
    if (!clip || !this.playing) return;
    const before = this.time;
    const after = before + seconds;
    const ends = after >= clip.length;
    this.time = ends && clip.loop ? after % clip.length : Math.min(after, clip.length);
    if (ends && !clip.loop) this.playing = false;
    this.show(clip, this.time);
    this.call(clip, before, Math.min(after, clip.length));
    if (ends && clip.loop) this.call(clip, -1, this.time);
    // Its last call may have started it, or another one, anew.
    if (ends && !clip.loop && !this.playing) this.onEnd?.(this, clip.name);
  }

  private show(clip: ClipDocument, time: number): void {
    const frame = clip.pictures?.findLast(({ at }) => at <= time) ?? clip.pictures?.[0];
    if (frame) {
      const sprite = this.node.need(Sprite);
      const picture = assets.picture(frame.path);
      if (sprite.picture !== picture) sprite.picture = picture;
    }
    for (const [path, tracks] of Object.entries(clip.tracks ?? {})) {
      const node = path ? this.node.find(path) : this.node;
      if (node) for (const track of tracks) move(node, track, time);
    }
  }

  /** Calls the methods whose moment lies after `from`, up to and with `until`. */
  private call(clip: ClipDocument, from: number, until: number): void {
    for (const { at, method } of clip.calls ?? []) {
      if (at <= from || at > until) continue;
      const owner = this.node.components.find((component) => method in component);
      (owner as unknown as Record<string, () => void> | undefined)?.[method]?.();
    }
  }
}

const documentOf = (clip: ClipDocument | ClipAsset): ClipDocument => ('json' in clip ? clip.json : clip);

function move(node: Node, { property, keys }: ClipTrack, time: number): void {
  const next = keys.findIndex((key) => key.at > time);
  const after = keys[next < 0 ? keys.length - 1 : next];
  const before = keys[next < 0 ? keys.length - 1 : Math.max(0, next - 1)];
  if (!after || !before) return;
  if (after === before || after.ease === 'step') {
    node[property] = before.value;
    return;
  }
  const progress = easings[after.ease ?? 'linear']((time - before.at) / (after.at - before.at));
  node[property] = before.value + (after.value - before.value) * Math.max(0, progress);
}
