import { Component } from '#engine/core/component';
import { Node } from '#engine/core/node';
import { fieldsOf } from './fields';
import { isWired } from './prefab';

/**
 * A copy of a live node with all below. What its prefab could set is taken over, and what pointed inside the original
 * points inside the copy; running tweens, timers and subscriptions stay with the original.
 */
export function copyNode(source: Node): Node {
  const twins = new Map<unknown, unknown>();
  const root = copyTree(source, twins);
  for (const [original, twin] of twins) {
    if (!(original instanceof Component)) continue;
    const references = valuesOf(original).filter(([, value]) => isObject(value));
    for (const [key, value] of references) (twin as Record<string, unknown>)[key] = translate(value, twins);
  }
  for (const twin of [...twins.values()].reverse()) if (isWired(twin)) twin.onWired();
  // Texts, pictures and layouts have moved things while their fields came in one by one.
  const nodes = [...twins].filter((pair): pair is [Node, Node] => pair[0] instanceof Node);
  for (const [original, twin] of nodes) twin.size = original.size;
  for (const [original, twin] of nodes) twin.position = original.position;
  return root;
}

const isObject = (value: unknown): boolean => typeof value === 'object' && value !== null;

const valuesOf = (component: Component): [string, unknown][] =>
  fieldsOf(component).map(({ key }) => [key, (component as unknown as Record<string, unknown>)[key]]);

function copyTree(source: Node, twins: Map<unknown, unknown>): Node {
  const copy = new Node(source.name, source.width, source.height);
  twins.set(source, copy);
  copy.anchor(source.anchorX, source.anchorY);
  copy.place(source.x, source.y);
  copy.scaleX = source.scaleX;
  copy.scaleY = source.scaleY;
  copy.angle = source.angle;
  copy.opacity = source.opacity;
  copy.active = source.active;
  copy.clips = source.clips;
  copy.sortsByZ = source.sortsByZ;
  copy.layer = source.layer;
  for (const component of source.components) {
    const plain = valuesOf(component).filter(([, value]) => !isObject(value));
    const twin = copy.add(component.constructor as new () => Component, Object.fromEntries(plain));
    twin.enabled = component.enabled;
    twins.set(component, twin);
  }
  for (const child of source.children) copy.append(copyTree(child, twins));
  return copy;
}

/** The value as the copy holds it: lists and plain records are copied, inner references translated. */
function translate(value: unknown, twins: Map<unknown, unknown>): unknown {
  if (twins.has(value)) return twins.get(value);
  if (Array.isArray(value)) return value.map((entry) => translate(entry, twins));
  if (value && Object.getPrototypeOf(value) === Object.prototype) {
    return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, translate(entry, twins)]));
  }
  return value;
}
