// A player who wants to see everything: taps what hasn't been tapped yet, and reads what there is to read.
import { BaseNode } from '#cfw/BaseNode';
import { Button, engine, Label, Layer, type Node, random, view } from '#engine';
import { isAt } from '#engine/core/touch';
import { settled } from '#engine/headless/fakeAssets';
import { tap } from '#engine/headless/finger';
import { NodeMgr } from '#game/interface/NodeMgr';
import type { RulesGame } from './rulesGame';

/** Values that never arrived, and keys without a text. */
const broken = /undefined|NaN|\[object|#\d|^[a-z]+[a-z\d]*_[a-z\d_]*\d$/;
const markup = /<[^>]*>/g;
const chinese = /[\u4e00-\u9fff]/;
/** Names that players chose, and those of the languages. */
const foreignNames = ['lab_mName', 'lab_name_rank', 'txtName', 'caption'];
const touches = ['touch-start', 'touch-end', 'touch-move', 'touch-cancel'] as const;

/** The node that a finger at a point of the view would touch. */
function topmost(node: Node, point: { x: number; y: number }): Node | undefined {
  if (!node.isRunning || (node.clips && !isAt(node, point))) return undefined;
  for (const child of node.children.toReversed()) {
    const found = topmost(child, point);
    if (found) return found;
  }
  return touches.some((type) => node.hears(type)) && isAt(node, point) ? node : undefined;
}

/** Where a finger reaches a node that isn't covered. */
export function reachable(node: Node): { x: number; y: number } | undefined {
  const { x, y, width, height } = node.worldBounds;
  const centre = { x: x + width / 2, y: y + height / 2 };
  const place = node.layer === Layer.Map ? NodeMgr.instance.cameraMgr!.camera.toView(centre) : centre;
  const isInView = place.x > 0 && place.x < view.width && place.y > 0 && place.y < view.height;
  if (!isInView) return undefined;
  for (let at = topmost(engine.root, place) ?? null; at; at = at.parent) if (at === node) return place;
  return undefined;
}

/** The window or view that a node belongs to, and the node. */
function nameOf(node: Node): string {
  let at: Node | null = node;
  while (at && !at.components.some((component) => component instanceof BaseNode)) at = at.parent;
  return `${at?.name} ${node.name}`;
}

export class Stroller {
  /** How often each button was tapped. */
  readonly taps = new Map<string, number>();
  /** What no player should read. */
  readonly misprints = new Set<string>();

  constructor(
    private readonly game: RulesGame,
    private readonly language: 'zh' | 'en',
  ) {}

  async act(): Promise<void> {
    this.read();
    const buttons = engine.root
      .getAll(Button)
      .filter(({ node, interactable }) => node.isRunning && interactable)
      // In another language, everything would read badly.
      .filter(({ clicks }) => !clicks.some(({ method }) => method.startsWith('onClickLang')))
      .map((button) => {
        const does = button.clicks.map(({ method, custom }) => `${method}(${custom})`);
        return { name: `${nameOf(button.node)} ${does}`, place: reachable(button.node) };
      })
      .filter(({ place }) => place);
    const least = Math.min(...buttons.map(({ name }) => this.taps.get(name) ?? 0));
    const fresh = buttons.filter(({ name }) => (this.taps.get(name) ?? 0) === least);
    if (fresh.length > 0) {
      const { name, place } = random.pick(fresh);
      this.taps.set(name, least + 1);
      tap(place!);
    }
    for (let tenths = 7; tenths > 0; tenths--) {
      await settled();
      this.game.run(0.1);
    }
  }

  private read(): void {
    for (const { node, text } of engine.root.getAll(Label)) {
      if (!text || !node.isRunning) continue;
      const isForeign = this.language === 'en' && chinese.test(text) && !foreignNames.includes(node.name);
      if (isForeign || broken.test(text.replace(markup, ''))) this.misprints.add(`${nameOf(node)}: ${text}`);
    }
  }
}
