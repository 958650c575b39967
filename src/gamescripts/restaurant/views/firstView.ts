import { EventCenter } from '#cfw/EventCenter';
import { assets, FigureAsset, Picture } from '#engine';
import { gd } from '#game/data/DataDrive';
import {
  facilityShowType,
  farmEditorDefine,
  mapModelType,
  QuickMove,
  quickMoveTargets,
} from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import type { RoomCave } from '#game/restaurant/facilities/RoomCave';

const { barTable, normalTable2, normalTable4, normalTable6, huoguoTable1 } = facilityShowType;

/** What a player has furnished where the camera looks at first, as far as one picture shows it. */
const furniture: readonly number[] = [barTable, normalTable2, normalTable4, normalTable6, huoguoTable1];

function isNear({ pid }: RoomCave): boolean {
  const point = gd.mapmgr!.points.cavePos[pid];
  const [x, y] = quickMoveTargets[QuickMove.reception];
  const [width, height] = farmEditorDefine.cameraShowArea;
  return !!point && Math.abs(point.x - x) < width / 2 && Math.abs(point.y - y) < height / 2;
}

const fetchPicture = (path: string): void => assets.common.load(`${path}/spriteFrame`, Picture, () => {});

/** A figure's pictures lie together. */
const fetchFigure = (path: string): void =>
  assets.common.load(path, FigureAsset, (_error, figure) => {
    if (figure) fetchPicture(figure.json.pictures[0]!.path);
  });

/** The scene takes a moment to be made, in which the line has nothing else to do. */
function fetchFirstView(): void {
  const { facility_desk, staff } = gd.config;
  for (const cave of gd.room.tableCave.facilityMap) {
    if (cave.mapType !== mapModelType.room || !cave.checkCanUse() || !isNear(cave)) continue;
    const look = facility_desk[cave.showId]?.image_1;
    if (look && furniture.includes(cave.showType)) fetchPicture(GameMacro.resIconUrlEqipment(look));
    for (const id of cave.workNpcs) fetchFigure(GameMacro.resSpineUrl(staff[id]!.image_1));
  }
}

EventCenter.instance.on('LoginEnter', 'firstView', fetchFirstView);
