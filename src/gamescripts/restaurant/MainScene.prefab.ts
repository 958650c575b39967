import { Camera, extend, has, type NodeDescription, node, scene } from '#engine';
import { sceneRoots } from '#kit';
import { CameraMgr } from '../maps/CameraMgr';
import { MainScene } from './MainScene';

scene('gameres/res_sceneinit', 'mainscene', () => {
  const [maps, windows] = sceneRoots([node('camera', {}, has(Camera), has(CameraMgr))]) as [
    NodeDescription,
    NodeDescription,
  ];
  return [maps, extend(windows, {}, has(MainScene))];
});
