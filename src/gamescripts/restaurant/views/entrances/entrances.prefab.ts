import { type Content, type Node, node, type Prefab, prefab } from '#engine';
import { gd } from '#game/data/DataDrive';
import { bubble, label } from '#kit';
import { tapArea, thing } from '../figure';
import { KobuTVEnterUI } from './KobuTVEnterUI';
import { LinkEnterUI } from './LinkEnterUI';
import { MapEntranceUI } from './MapEntranceUI';
import { StaffHomeUI } from './StaffHomeUI';
import { XXEnterUI } from './XXEnterUI';

const entrance = (name: string, view: new () => MapEntranceUI, ...contents: Content[]): Prefab =>
  prefab('gameres/restaurant', `prefabs/${name}`, () =>
    thing(
      name,
      view,
      node('mainNode', {}, node('aniNode'), tapArea('clickBtn', { y: 45, size: [130, 120] })),
      ...contents,
    ),
  );

const entrances = {
  match3: entrance('XXEnterUI', XXEnterUI),
  tiles: entrance('LinkEnterUI', LinkEnterUI),
  television: entrance('KobuTVEnterUI', KobuTVEnterUI),
  wheel: entrance(
    'StaffHomeUI',
    StaffHomeUI,
    bubble('talkNode', { y: 146, size: [240, 70], active: false }, label('lblTalk', { size: [216, 52] })),
  ),
};

/** Places them on the restaurant's map. */
export function entrancesOfRoom(map: Node): MapEntranceUI[] {
  const places = gd.config.mapPoints.room.entrances;
  return (['match3', 'tiles', 'television', 'wheel'] as const).map((name) => {
    const view = entrances[name].create().get(MapEntranceUI)!;
    map.append(view.node);
    view.setupUi();
    view.born(places[name]);
    return view;
  });
}
