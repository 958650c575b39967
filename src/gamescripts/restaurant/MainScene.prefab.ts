/*
 * Registers the scene `mainscene` with two roots: the first is returned as it comes, the second
 * gets MainScene and the debug button, whose click names MainScene's `clickdebug`.
 */
import { Camera, extend, has, type NodeDescription, node, scene } from '#engine';
import { CameraMgr } from '#game/maps/CameraMgr';
import { button, sceneRoots } from '#kit';
import { MainScene } from './MainScene';
import './views/firstView';

scene('gameres/res_sceneinit', 'mainscene', () => {
  const [maps, windows] = sceneRoots([node('camera', {}, has(Camera), has(CameraMgr))]) as [
    NodeDescription,
    NodeDescription,
  ];
  const debug = button('btn_debug', {
    x: 300,
    y: -150,
    size: [100, 52],
    color: 'gray',
    click: 'clickdebug',
    caption: { text: 'DEBUG' },
  });
  return [maps, extend(windows, {}, has(MainScene), debug)];
});
