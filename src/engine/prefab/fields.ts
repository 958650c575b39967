import type { Component, ComponentType } from '#engine/core/component';
import type { Node } from '#engine/core/node';

/** A field of a component that its prefab fills and that copies take over. */
export interface Field {
  key: string;
  /** Left out for plain values; `'node'` or a component class for what is found among the nodes by the field's name. */
  part?: 'node' | ComponentType;
  list?: boolean;
  optional?: boolean;
  open?: boolean;
}

/** By prototype: what its class itself declares, and all fields that its components have. */
const declared = new WeakMap<object, Field[]>();
const known = new WeakMap<object, Field[]>();

const declare = (prototype: object, field: Field): void => {
  declared.set(prototype, [...(declared.get(prototype) ?? []), field]);
};

/** The declared fields of a component's class, those of its bases first. */
export function fieldsOf(component: Component): readonly Field[] {
  const prototype = Object.getPrototypeOf(component);
  let fields = known.get(prototype);
  if (!fields) {
    fields = collect(prototype);
    known.set(prototype, fields);
  }
  return fields;
}

function collect(prototype: object): Field[] {
  const chain: Field[][] = [];
  for (let type = prototype; type; type = Object.getPrototypeOf(type)) {
    chain.unshift(declared.get(type) ?? []);
  }
  return [...new Map(chain.flat().map((field) => [field.key, field])).values()];
}

/** Accepts only fields that can hold a T. */
type FieldOf<T> = <K extends string>(prototype: { [P in K]?: T | null }, key: K) => void;

interface PartOptions {
  /** The field stays undefined where the prefab has no such node. */
  optional?: boolean;
  /** Components around this one may have parts of theirs in here too. */
  open?: boolean;
}

type PartArguments = [first?: PartOptions | ComponentType, options?: PartOptions];

/** What the decorator was given. A class that is missing comes from two modules that import each other. */
function partOf(given: PartArguments): Omit<Field, 'key'> {
  const [first, options] = given;
  if (given.length > 0 && !first) {
    throw new Error('@part got no class: its module imports this one back, and is not there yet');
  }
  return typeof first === 'function' ? { part: first, ...options } : { part: 'node', ...first };
}

/**
 * A field that holds the node of its own name, or that node's component of the class: `@part(Label) lblTitle!: Label`.
 * A prefab without that node can't be built.
 */
export function part(options?: PartOptions): FieldOf<Node>;
export function part<T extends Component>(type: ComponentType<T>, options?: PartOptions): FieldOf<T>;
export function part(...given: PartArguments): FieldOf<any> {
  return (prototype, key) => declare(prototype, { key, ...partOf(given) });
}

/** A field that holds a numbered row of nodes, in their order: `star0`, `star1` … for the field `star`. */
export function parts(options?: PartOptions): FieldOf<Node[]>;
export function parts<T extends Component>(type: ComponentType<T>, options?: PartOptions): FieldOf<T[]>;
export function parts(...given: PartArguments): FieldOf<any> {
  return (prototype, key) => declare(prototype, { key, list: true, ...partOf(given) });
}

/** A field that a prefab may set to a value: a flag, a number, a text, a picture, a prefab or a list of them. */
export const prop: (prototype: object, key: string) => void = (prototype, key) => declare(prototype, { key });
