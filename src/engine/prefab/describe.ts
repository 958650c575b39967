import type { Component } from '#engine/core/component';

/** A component as a prefab describes it. */
export interface ComponentDescription {
  type: new () => Component;
  values: Record<string, unknown>;
}

/** Where a node lies and how it looks; whatever is left out keeps the node's own default. */
export interface Placement {
  x?: number;
  y?: number;
  /** Width and height. */
  size?: readonly [number, number];
  anchor?: readonly [number, number];
  scale?: number;
  scaleX?: number;
  scaleY?: number;
  angle?: number;
  opacity?: number;
  active?: boolean;
  /** Children outside the box are cut off. */
  clips?: boolean;
}

export interface NodeDescription extends Placement {
  name: string;
  components: ComponentDescription[];
  children: NodeDescription[];
}

/** What a prefab can set on a component: everything but its operations. */
export type Values<T> = { [K in keyof T as T[K] extends (...values: any[]) => any ? never : K]?: T[K] };

/** What a node is made of, in any order; what is missing is left out. */
export type Content = ComponentDescription | NodeDescription | false | null | undefined;

/** A component with its values: `has(Button, { zoom: 1 })`. */
export const has = <T extends Component>(
  type: new () => T,
  values: Values<T> = {},
): ComponentDescription => ({
  type,
  values: values as Record<string, unknown>,
});

/**
 * A node with its components and children: `node('bag', { x: 40, size: [80, 80] }, has(Button), icon)`.
 * Contents that are false, null or undefined are left out, so that conditions can stand in place.
 */
export function node(name: string, placement: Placement = {}, ...contents: Content[]): NodeDescription {
  const present = contents.filter((content) => !!content);
  return {
    ...placement,
    name,
    components: present.filter((content) => 'type' in content),
    children: present.filter((content) => 'name' in content),
  };
}

/** The same description with more or other contents and placement. */
export function extend(
  description: NodeDescription,
  placement: Placement & { name?: string },
  ...contents: Content[]
): NodeDescription {
  const more = node(description.name, {}, ...contents);
  return {
    ...description,
    ...placement,
    components: [...description.components, ...more.components],
    children: [...description.children, ...more.children],
  };
}
