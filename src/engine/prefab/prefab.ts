import { Asset } from '#engine/assets/asset';
import { Component } from '#engine/core/component';
import { Node } from '#engine/core/node';
import type { NodeDescription } from './describe';
import { type Field, fieldsOf } from './fields';
import { Template } from './template';

/** A component that has to do something before it is used, such as a button that names its handler. */
export interface Wired {
  /** All nodes of the prefab, or of a copy, stand, and the fields of this component and of those below are filled. */
  onWired(): void;
}

export const isWired = (value: unknown): value is Wired =>
  value instanceof Component && 'onWired' in value && typeof value.onWired === 'function';

/** A description of nodes that new copies are made from. */
export class Prefab extends Asset {
  private describe: () => NodeDescription;
  private _description: NodeDescription | undefined;

  constructor(
    /** The folder of the bundle that the prefab belongs to. */
    readonly bundle: string,
    path: string,
    describe: () => NodeDescription,
  ) {
    super(path);
    this.describe = describe;
  }

  get description(): NodeDescription {
    this._description ??= this.describe();
    return this._description;
  }

  /** The root node's name. */
  override get name(): string {
    return this.description.name;
  }

  /** The root's size, known without making a copy. */
  get size(): readonly [number, number] {
    return this.description.size ?? [0, 0];
  }

  /** A new copy without a parent, all its fields filled. */
  create(): Node {
    try {
      return build(this.description);
    } catch (error) {
      throw new Error(`Prefab ${this.bundle}/${this.path}: ${(error as Error).message}`, { cause: error });
    }
  }
}

const prefabs = new Map<string, Map<string, Prefab>>();

/** Makes a prefab known under its bundle and path: `prefab('gameres/bag', 'prefabs/UIBag', () => popup(…))`. */
export function prefab(bundle: string, path: string, describe: () => NodeDescription): Prefab {
  const own = prefabs.get(bundle) ?? new Map<string, Prefab>();
  if (own.has(path)) throw new Error(`Two prefabs are called ${bundle}/${path}`);
  const made = new Prefab(bundle, path, describe);
  prefabs.set(bundle, own.set(path, made));
  return made;
}

/** A bundle's prefabs in the order in which they were described. */
export const prefabsOf = (bundle: string): Prefab[] => [...(prefabs.get(bundle)?.values() ?? [])];

/** Makes the nodes of a description, then wires their components' fields. */
export function build(description: NodeDescription): Node {
  const root = assemble(description);
  wire(root);
  return root;
}

function assemble(description: NodeDescription): Node {
  const { name, size, anchor, components, children, ...rest } = description;
  const node = new Node(name, ...(size ?? []));
  if (anchor) node.anchor(...anchor);
  for (const [key, value] of Object.entries(rest)) {
    if (value !== undefined) (node as unknown as Record<string, unknown>)[key] = value;
  }
  for (const { type, values } of components) {
    const component = node.add(type, values);
    const unknown = Object.keys(values).find((key) => !isField(component, key));
    if (unknown) throw new Error(`${type.name} on "${name}" has no field "${unknown}"`);
  }
  for (const child of children) node.append(assemble(child));
  return node;
}

/** Declared with `@prop` or `@part`, or an accessor of the class. */
const isField = (component: Component, key: string): boolean =>
  fieldsOf(component).some((field) => field.key === key) || key in Object.getPrototypeOf(component);

/** What lies in the node belongs to itself: to a component with parts, or to the copies of a template. */
const isClosed = (node: Node): boolean =>
  node.components.some(
    (component) =>
      component instanceof Template ||
      fieldsOf(component).some(
        ({ key, part, optional, open }) => part && !open && (!optional || node.child(key)),
      ),
  );

function wire(node: Node): void {
  let inside: Map<string, Node> | undefined;
  for (const component of node.components) {
    for (const field of fieldsOf(component)) {
      if (!field.part) continue;
      inside ??= nodesIn(node);
      fill(component, field, inside);
    }
  }
  for (const child of node.children) wire(child);
  for (const component of node.components) {
    if (isWired(component)) component.onWired();
  }
}

/** What a component can have for its parts: of equal names the nearest, level by level. */
function nodesIn(root: Node): Map<string, Node> {
  const found = new Map<string, Node>();
  let level: readonly Node[] = root.children;
  while (level.length > 0) {
    for (const node of level) if (!found.has(node.name)) found.set(node.name, node);
    level = level.filter((node) => !isClosed(node)).flatMap((node) => node.children);
  }
  return found;
}

function fill(component: Component, field: Field, inside: Map<string, Node>): void {
  const fields = component as unknown as Record<string, unknown>;
  if (fields[field.key] !== undefined && fields[field.key] !== null) return;
  const found = field.list
    ? numbered(component, field, inside)
    : take(component, field, inside.get(field.key), field.key);
  if (found !== undefined) fields[field.key] = found;
}

function numbered(component: Component, field: Field, inside: Map<string, Node>): unknown[] | undefined {
  const found: unknown[] = [];
  for (;;) {
    const name = `${field.key}${found.length}`;
    const node = inside.get(name);
    if (!node && found.length > 0) return found;
    const entry = take(component, field, node, name);
    if (entry === undefined) return undefined;
    found.push(entry);
  }
}

function take(component: Component, field: Field, node: Node | undefined, name: string): unknown {
  const wanted = typeof field.part === 'function' ? field.part : undefined;
  const found = node && wanted ? node.get(wanted) : node;
  if (found) return found;
  if (field.optional && !node) return undefined;
  const what = wanted && node ? `a ${wanted.name} on its node "${name}"` : `a node "${name}"`;
  throw new Error(`${component.constructor.name}.${field.key} needs ${what}`);
}
