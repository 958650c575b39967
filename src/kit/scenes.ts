import { type Content, has, type NodeDescription, node, Pin, view } from '#engine';

const stretched = { left: 0, right: 0, top: 0, bottom: 0 };

/** A node as large as the screen. Its children count from the middle. */
const sheetOf = (name: string, ...contents: Content[]): NodeDescription =>
  node(name, { size: [view.width, view.height] }, has(Pin, stretched), ...contents);

/** The roots of a scene: `Canvas` holds the maps, `uiCanvas/uiLayer` the windows above them. */
export const sceneRoots = (canvas: Content[] = []): NodeDescription[] => [
  sheetOf('Canvas', ...canvas),
  sheetOf('uiCanvas', sheetOf('uiLayer')),
];
