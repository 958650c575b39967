/*
 * Checks the order in which window layers lie under the interface root, and the translation of raw
 * touch events into phases. Both tests build their nodes under the engine's root and read the
 * results from there.
 */
import { expect, it } from 'vitest';
import { engine, Node } from '#engine';
import { Define } from './Define';
import { NodeFunc } from './NodeFunc';

it('keeps the order of window layers, however late they are made', () => {
  const canvas = new Node('uiCanvas');
  const uiLayer = new Node('uiLayer');
  canvas.append(uiLayer);
  engine.root.append(canvas);
  // The layer maps are static, so layers known from another scene would otherwise be found again.
  NodeFunc.clearCanvas();
  const { Global, Bottom, Guide, Over } = Define.UILayerZindex;
  // Bottom is asked for twice, yet gives one node, because a known valid layer is returned.
  for (const layer of [Global, Bottom, Guide, Bottom]) NodeFunc.getCanvasUILayer(layer);
  const names = (): string[] => uiLayer.children.map(({ name }) => name.replace('canvas_uilayer_', ''));
  expect(names()).toEqual(['1', '6', '8']);
  // Fills the gaps around the three existing layers, from 0 up to but not including Over.
  NodeFunc.initCanvasUILayers();
  expect(names()).toEqual(Array.from({ length: Over }, (_, index) => String(index)));
});

it('tells of touches on a node in three phases, until it is told to stop', () => {
  const area = new Node('area', 100, 100);
  engine.root.append(area);
  const phases: string[] = [];
  NodeFunc.addTouchEvent(area, (phase) => phases.push(phase));
  engine.touches.press(1, 10, 10);
  engine.touches.move(1, 20, 10);
  // A cancelled touch counts as ended too.
  engine.touches.cancel(1);
  expect(phases).toEqual(['began', 'moved', 'ended']);
  NodeFunc.removeTouchEvent(area);
  engine.touches.press(1, 10, 10);
  expect(phases).toHaveLength(3);
});
