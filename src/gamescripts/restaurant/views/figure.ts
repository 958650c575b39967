import { PbResSprite } from '#cfw/PbResSprite';
import {
  type Component,
  type Content,
  has,
  type NodeDescription,
  node,
  type Placement,
  type Prefab,
  prefab,
  Sprite,
} from '#engine';

/**
 * The nodes of somebody on a map, feet at the root: `aniNode` holds the animated figure, and what the view adds lies in
 * front of it, all of it below the one node that the camera hides.
 */
export const figure = (name: string, view: new () => Component, ...contents: Content[]): NodeDescription =>
  node(name, {}, has(view), node('body', {}, node('aniNode'), ...contents));

/** The nodes of a thing on a map, its point at the root. */
export const thing = (name: string, view: new () => Component, ...contents: Content[]): NodeDescription =>
  node(name, {}, has(view), node('body', {}, ...contents));

/** A picture that the view chooses by path, in its own size. */
export const plant = (name: string, place: Placement = {}): NodeDescription =>
  node(name, place, has(Sprite, { natural: true }), has(PbResSprite));

/** A facility of the restaurant that shows a picture, and more. */
export const pictured = (name: string, view: new () => Component, ...contents: Content[]): Prefab =>
  prefab('gameres/restaurant', `prefabs/${name}`, () =>
    thing(name, view, plant('showPlant', { anchor: [0.5, 0] }), ...contents),
  );
