/*
 * Defines three prefabs and sets them out on the map from the points in the config. `sceneOfRoom`
 * first places the moving fixtures, which need no further care, then the buffet's board and the
 * boards of locked places. Just the latter two kinds are returned, so that the caller can redraw
 * them when their facilities change.
 */
import { has, type Node, node, prefab } from '#engine';
import { gd } from '#game/data/DataDrive';
import { mapSpinePath, Place } from '#game/definitions/farmDefine';
import { tapArea } from '#game/maps/views/tapArea';
import type { BuildItemUI } from '#game/restaurant/views/BuildItemUI';
import { plant, thing } from '#game/restaurant/views/figure';
import { Bobbing } from '#game/restaurant/views/guest/Bobbing';
import { ScenePartUI } from '#game/restaurant/views/ScenePartUI';
import { label, picture } from '#kit';
import { BuffetBoardUI } from './BuffetBoardUI';
import { SceneBuildAnimaUI } from './SceneBuildAnimaUI';
import { UnlockBuildItemUI } from './UnlockBuildItemUI';

const bundle = 'gameres/restaurant';

const lockedBoard = prefab(bundle, 'prefabs/UnlockBuildItemUI', () =>
  thing(
    'UnlockBuildItemUI',
    UnlockBuildItemUI,
    node(
      'content',
      {},
      plant('board', { anchor: [0.5, 0], y: -14 }),
      // To the right of the star that is painted there.
      label('lblValue', { x: 18, y: 65, size: [84, 30], style: 'count', fontSize: 24 }),
      tapArea('pickMoneyBtn', { y: 60, size: [140, 150] }),
    ),
  ),
);

/**
 * The sign starts inactive, so it doesn't flash up before the first redraw has checked for
 * shortages.
 */
const buffetBoard = prefab(bundle, 'prefabs/BuffetBoardUI', () =>
  thing(
    'BuffetBoardUI',
    BuffetBoardUI,
    node(
      'content',
      {},
      node('aniNode'),
      tapArea('clickBtn', { y: 40, size: [90, 110] }),
      picture(
        'lackMetariNode',
        `${bundle}:signs/warning`,
        { y: 108, size: [44, 44], active: false },
        has(Bobbing),
      ),
    ),
  ),
);

const fixture = prefab(bundle, 'prefabs/SceneBuildAnimaUI', () =>
  thing('SceneBuildAnimaUI', SceneBuildAnimaUI, node('aniNode')),
);

/** Places the scene's own things on the restaurant's map. Gives those that follow a facility. */
export function sceneOfRoom(map: Node): ScenePartUI[] {
  const { boards, fixtures } = gd.config.mapPoints.room;
  // Shared by both loops. What a view needs to know about itself must be set before it is handed
  // over, since this sets it up and puts it on show.
  const place = (view: BuildItemUI, point: { x: number; y: number }): void => {
    map.append(view.node);
    view.setupUi();
    view.born(point);
    view.addSelfInMapShow();
  };
  // There is a single sleeper, wrapped in a list so that the same loop serves it.
  for (const { figure, points } of [
    { figure: mapSpinePath.ani1, points: fixtures.bowls },
    { figure: mapSpinePath.ani3, points: fixtures.lamps },
    { figure: mapSpinePath.ani5, points: [fixtures.sleeper] },
  ]) {
    for (const point of points) {
      const view = fixture.create().get(SceneBuildAnimaUI)!;
      // `initialize` reads the path once, so it has to be there before `place`; a later change
      // would not reach the figure.
      view.figure = figure;
      place(view, point);
    }
  }
  // `boards` is keyed by pid, and object keys come back as strings, hence `Number`: "7" becomes 7.
  // The buffet's board joins the list with height 0, so one loop handles both.
  const following = [
    { prefab: buffetBoard, pid: Place.buffet, point: fixtures.kiosk, height: 0 },
    ...Object.entries(boards).map(([pid, point]) => ({
      prefab: lockedBoard,
      pid: Number(pid),
      point,
      height: point.height,
    })),
  ];
  return following.map(({ prefab, pid, point, height }) => {
    // Both view classes extend `ScenePartUI`, so asking for the base class finds either.
    const view = prefab.create().get(ScenePartUI)!;
    view.positionShowId = pid;
    place(view, point);
    // The height lifts the body alone; the node itself stays at its point on the map.
    view.body!.y = height;
    return view;
  });
}
