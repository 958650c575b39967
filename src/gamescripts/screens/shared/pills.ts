import { Button, type Click, has, Label, type Node, type NodeDescription, type Placement } from '#engine';
import { type Caption, label, outlines, redDot, stretched } from '#kit';

interface PillOptions extends Omit<Placement, 'size'> {
  size?: readonly [number, number];
  click?: Click;
  caption?: Caption;
}

/** A small button that chooses one of a few kinds: sub-pages, filters. `red` marks news, as on tabs. */
export function pill(name: string, options: PillOptions = {}): NodeDescription {
  const { size = [130, 50], click, caption, ...place } = options;
  const [width, height] = size;
  return stretched(
    name,
    'theme/small_green',
    { ...place, size },
    has(Button, { click }),
    stretched('img_select', 'theme/small_yellow', { size, active: false }),
    label('lab_name', { y: 2, size: [width - 24, height - 14], caption, style: 'light', fontSize: 22 }),
    redDot('red', { x: width / 2 - 10, y: height / 2 - 8 }),
  );
}

/** Marks one of a row of pills as the chosen one. */
export function choosePill(pills: readonly Node[], chosen: number): void {
  for (const [index, button] of pills.entries()) {
    const isChosen = index === chosen;
    button.child('img_select')!.active = isChosen;
    button.child('lab_name')!.get(Label)!.outline = isChosen ? outlines.yellow : outlines.green;
  }
}
