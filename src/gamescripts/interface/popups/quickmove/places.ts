/*
 * Lists the goals of the quick-move window. The window builds its buttons from this list, shows or
 * hides them by `isOpen`, and finds the entry for a tap by its index. Moving an entry therefore
 * moves its button, and among the first four it also changes which land count stands below it.
 */
import { gd } from '#game/data/DataDrive';
import { eJumpType } from '#game/definitions/eJumpType';
import { mapModelType, QuickMove } from '#game/definitions/farmDefine';
import { funcKeyEnum } from '#game/definitions/farmDefine/functions';

interface Place {
  point: QuickMove;
  /**
   * Also decides the button's colour, and whether the place can be marked as the nearest one.
   */
  map: mapModelType;
  caption: string;
  /** The game whose entrance it is. */
  game?: eJumpType;
  /**
   * Asked whenever the window is enabled; a place without it is always shown.
   */
  isOpen?: () => boolean;
}

const { farm, room } = mapModelType;

/** Where the player can go at once. The farm's four areas come first. */
export const places: readonly Place[] = [
  { point: QuickMove.field, map: farm, caption: 'quickmove_002' },
  { point: QuickMove.orchard, map: farm, caption: 'quickmove_004' },
  { point: QuickMove.fishPond, map: farm, caption: 'quickmove_005' },
  { point: QuickMove.pasture, map: farm, caption: 'quickmove_003' },
  { point: QuickMove.workshop, map: farm, caption: 'quickmove_006' },
  {
    point: QuickMove.mergeGame,
    map: farm,
    caption: 'minigame_name_2',
    game: eJumpType.GameHC,
    isOpen: () => gd.room.records.checkFuncOpenByKey(funcKeyEnum.merge2),
  },
  { point: QuickMove.kitchen, map: room, caption: 'quickmove_007' },
  { point: QuickMove.dormitory, map: room, caption: 'quickmove_011' },
  { point: QuickMove.hall, map: room, caption: 'quickmove_008' },
  { point: QuickMove.reception, map: room, caption: 'quickmove_009' },
  { point: QuickMove.buffet, map: room, caption: 'quickmove_010' },
  {
    point: QuickMove.matchGame,
    map: room,
    caption: 'minigame_name_3',
    game: eJumpType.GameXXL,
    isOpen: () => gd.room.records.checkFuncOpenByKey(funcKeyEnum.match3),
  },
  {
    point: QuickMove.television,
    map: room,
    caption: 'quickmove_012',
    isOpen: () => gd.activity.isSuportVedioLottery,
  },
  { point: QuickMove.teaTables, map: room, caption: 'quickmove_013' },
  {
    point: QuickMove.tileGame,
    map: room,
    caption: 'minigame_name_4',
    game: eJumpType.GameLink,
    // Reaching the target exactly is enough: with a target of 30, 30 stars open it and 29 don't.
    isOpen: () => gd.player.stars >= gd.guide.targets.unlockLINKStar,
  },
];
