import { gd } from '#game/data/DataDrive';
import { eJumpType } from '#game/definitions/eJumpType';
import { mapModelType } from '#game/definitions/farmDefine';
import { funcKeyEnum } from '#game/definitions/farmDefine/functions';

interface Place {
  /** Its quick-move point. */
  point: number;
  map: mapModelType;
  caption: string;
  /** The game whose entrance it is. */
  game?: eJumpType;
  isOpen?: () => boolean;
}

const { farm, room } = mapModelType;

/** Where the player can go at once. The farm's four areas come first. */
export const places: readonly Place[] = [
  { point: 0, map: farm, caption: 'quickmove_002' },
  { point: 1, map: farm, caption: 'quickmove_004' },
  { point: 2, map: farm, caption: 'quickmove_005' },
  { point: 3, map: farm, caption: 'quickmove_003' },
  { point: 4, map: farm, caption: 'quickmove_006' },
  {
    point: 17,
    map: farm,
    caption: 'minigame_name_2',
    game: eJumpType.GameHC,
    isOpen: () => gd.room.checkFuncOpenByKey(funcKeyEnum.merge2),
  },
  { point: 5, map: room, caption: 'quickmove_007' },
  { point: 6, map: room, caption: 'quickmove_011' },
  { point: 7, map: room, caption: 'quickmove_008' },
  { point: 8, map: room, caption: 'quickmove_009' },
  { point: 9, map: room, caption: 'quickmove_010' },
  {
    point: 18,
    map: room,
    caption: 'minigame_name_3',
    game: eJumpType.GameXXL,
    isOpen: () => gd.room.checkFuncOpenByKey(funcKeyEnum.match3),
  },
  { point: 27, map: room, caption: 'quickmove_012', isOpen: () => gd.activity.isSuportVedioLottery },
  {
    point: 29,
    map: room,
    caption: 'quickmove_013',
  },
  {
    point: 28,
    map: room,
    caption: 'minigame_name_4',
    game: eJumpType.GameLink,
    isOpen: () => gd.player.stars >= gd.guide.unlockLINKStar,
  },
];
