import { UICusTouch } from '#cfw/UICusTouch';
import { engine, type Node } from '#engine';
import { NodeMgr } from '#game/interface/NodeMgr';
import type { RulesGame } from './rulesGame';

/** From the middle of an area to its edges. */
const shares = [0, -0.45, 0.45];

/** The area and what it belongs to. */
function nameOf({ node }: UICusTouch): string {
  let owner: Node | null = node;
  while (owner && !/^(Pb|.*UI)/.test(owner.name)) owner = owner.parent;
  return `${owner?.name} ${node.name}`;
}

/** Taps all over each area on the map. Tells which taps were answered twice, and which areas never answer. */
export function misheard(game: RulesGame): string[] {
  const cameraMgr = NodeMgr.instance.cameraMgr!;
  const faults = new Set<string>();
  const answers: UICusTouch[] = [];
  const areas = engine.root.getAll(UICusTouch);
  for (const area of areas) area.endListener = () => answers.push(area);
  for (const area of areas) {
    const { x, y } = cameraMgr.mapPointAt(area.node);
    cameraMgr.setCamera(x, y);
    game.run(0.1);
    if (!area.node.isRunning || area.isWanted?.() === false) continue;
    const { width, height } = area.node;
    let isHeard = false;
    for (const right of shares) {
      for (const up of shares) {
        const place = cameraMgr.camera.toView(area.node.toWorld({ x: right * width, y: up * height }));
        engine.touches.press(1, place.x, place.y);
        engine.touches.lift(1, place.x, place.y);
        isHeard ||= answers.includes(area);
        if (answers.length > 1) faults.add(answers.map(nameOf).join(' and '));
        answers.length = 0;
      }
    }
    if (!isHeard) faults.add(`${nameOf(area)} is deaf`);
  }
  return [...faults];
}
