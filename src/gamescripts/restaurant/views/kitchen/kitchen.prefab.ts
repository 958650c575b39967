import { furniture } from '#content/layout/furniture';
import { type Content, node, type Prefab } from '#engine';
import { facilityShowType } from '#game/definitions/farmDefine';
import { tapArea } from '#game/maps/views/tapArea';
import { pictured } from '#game/restaurant/views/figure';
import { bubble, label, picture } from '#kit';
import { HearthOtherUI, HearthTeaUI, HearthUI } from './hearths';
import { TeamSellTableUI } from './TeamSellTableUI';

const hearth = (view: new () => HearthUI, ...contents: Content[]): Prefab =>
  pictured(view.name, view, node('spineNode'), ...contents);

const cooking = hearth(HearthUI);
const helping = hearth(HearthOtherUI);

/**
 * The record is partial: a kind that is not listed gives undefined, and whoever looks it up must
 * allow for that.
 */
export const kitchenViews: Partial<Record<facilityShowType, Prefab>> = {
  [facilityShowType.hearthTable_zhu]: cooking,
  [facilityShowType.hearthTable_kao]: cooking,
  [facilityShowType.hearthTable_chao]: cooking,
  [facilityShowType.hearthTable_zheng]: cooking,
  [facilityShowType.hearth_wash]: helping,
  [facilityShowType.hearth_cut]: helping,
  [facilityShowType.hearth_bowl]: helping,
  [facilityShowType.hearthTable_tea]: hearth(HearthTeaUI),
  [facilityShowType.teaSellTable]: pictured(
    'TeamSellTableUI',
    TeamSellTableUI,
    node('urnNode', furniture[facilityShowType.teaSellTable]!.pot),
    node(
      'proBtnNode',
      { y: 150 },
      bubble(
        '',
        { size: [110, 60] },
        picture('', 'gameres/restaurant:signs/tea', { x: -22, size: [40, 40] }),
        label('lblDrinkCount', { x: 22, style: 'name' }),
      ),
      tapArea('uiOpenBtn', { y: 50, size: [120, 100] }, 3),
    ),
  ),
};
