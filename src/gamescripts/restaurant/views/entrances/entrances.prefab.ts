/*
 * Builds the figures that lead out of the restaurant from one shared layout and places them on the
 * map at configured points. `aniNode` and the tap area lie inside `mainNode`, named like the
 * fields of the views; the wheel adds a speech bubble beside it.
 */
import { type Content, type Node, node, type Prefab, prefab } from '#engine';
import { gd } from '#game/data/DataDrive';
import { tapArea } from '#game/maps/views/tapArea';
import { thing } from '#game/restaurant/views/figure';
import { type Box, bubble, label } from '#kit';
import { KobuTVEnterUI } from './KobuTVEnterUI';
import { LinkEnterUI } from './LinkEnterUI';
import { MapEntranceUI } from './MapEntranceUI';
import { StaffHomeUI } from './StaffHomeUI';
import { XXEnterUI } from './XXEnterUI';

/** Where a tap is meant for a figure of the usual size. */
const usual = { y: 36, size: [146, 146] } as const;

const entrance = (
  name: string,
  view: new () => MapEntranceUI,
  reach: Box = usual,
  ...contents: Content[]
): Prefab =>
  prefab('gameres/restaurant', `prefabs/${name}`, () =>
    thing(name, view, node('mainNode', {}, node('aniNode'), tapArea('clickBtn', reach)), ...contents),
  );

const entrances = {
  match3: entrance('XXEnterUI', XXEnterUI),
  tiles: entrance('LinkEnterUI', LinkEnterUI),
  television: entrance('KobuTVEnterUI', KobuTVEnterUI),
  wheel: entrance(
    'StaffHomeUI',
    StaffHomeUI,
    { y: 61, size: [150, 192] },
    bubble('talkNode', { y: 146, size: [240, 70], active: false }, label('lblTalk', { size: [216, 52] })),
  ),
};

/** Places them on the restaurant's map. */
export function entrancesOfRoom(map: Node): MapEntranceUI[] {
  const places = gd.config.mapPoints.room.entrances;
  // These names pick both the prefab and the configured point, so a new entrance needs an entry in
  // each.
  return (['match3', 'tiles', 'television', 'wheel'] as const).map((name) => {
    const view = entrances[name].create().get(MapEntranceUI)!;
    map.append(view.node);
    // The node already hangs in the map here, and the parts are set up before `born` gives the
    // figure its place.
    view.setupUi();
    view.born(places[name]);
    return view;
  });
}
