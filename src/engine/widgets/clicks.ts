import type { Component } from '#engine/core/component';
import type { Node } from '#engine/core/node';

/** Which method a tap calls. It is looked up at the tap, so the target may be filled or replaced until then. */
export interface ClickRecord {
  target: Node;
  /** Class name of the component on the target node. */
  component: string;
  method: string;
  /** Passed to the method after the touch. */
  custom: string;
}

export function runClicks(clicks: readonly ClickRecord[], sender: unknown): void {
  for (const { target, component, method, custom } of [...clicks]) {
    const owner = target.isValid ? target.getByName(component) : null;
    const handler = (owner as unknown as Record<string, unknown> | null)?.[method];
    if (typeof handler === 'function') handler.call(owner, sender, custom);
    else if (target.isValid) console.error(`A tap found no ${component}.${method} on "${target.name}"`);
  }
}

/** A method of the prefab's component, or the method and its custom text. */
export type Click = string | readonly [method: string, custom: string];

interface Clicking extends Component {
  clicks: ClickRecord[];
  click: Click | undefined;
}

/** Finds the named method on the nearest component around the widget; a prefab without one can't be built. */
export function bindClick(widget: Clicking): void {
  // A copy has the records of its original.
  if (widget.click === undefined || widget.clicks.length > 0) return;
  const { click } = widget;
  const [method, custom] = typeof click === 'string' ? [click, ''] : click;
  for (let target: Node | null = widget.node; target; target = target.parent) {
    const owner = target.components.find((component) => component !== widget && method in component);
    if (!owner) continue;
    widget.clicks = [{ target, component: owner.constructor.name, method, custom }];
    return;
  }
  throw new Error(`The ${widget.constructor.name} "${widget.node.name}" finds no method ${method}`);
}
