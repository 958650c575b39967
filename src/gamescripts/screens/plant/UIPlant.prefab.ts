/*
 * Lays out the sheet: a strip for the chosen seed on top, and below it the list of seeds. In the
 * strip lab_UseNum overlaps the name and the description, because UIPlant shows it only while no
 * seed is chosen.
 */
import { Button, has, prefab } from '#engine';
import { badge, button, cell, frames, icon, label, list, picture, pictureButton, plate, sheet } from '#kit';
import { PbPlantItem } from './PbPlantItem';
import { UIPlant } from './UIPlant';

const [width, height] = [124, 142];
/**
 * Five cells and the four gaps between them: 5 × 124 + 4 × 8 = 652. The five has to agree with the
 * columns that UIPlant sets.
 */
const listWidth = 5 * width + 4 * 8;

/**
 * The order of bgimgs counts: reload takes the first for a usual cell and the second for the
 * chosen one. It also hides the parent of lab_num when the seed grows nowhere.
 */
const seed = () =>
  cell(
    PbPlantItem,
    { size: [width, height], values: { bgimgs: frames('theme/card', 'theme/card_on') } },
    has(Button, { click: 'onClick' }),
    icon('img_icon', { y: 20, size: [88, 88] }),
    label('lab_name', { y: -46, size: [width - 12, 44], style: 'name', fontSize: 20 }),
    picture('node_select', 'theme/check_on', { x: 42, y: 52, size: [34, 34] }),
    badge('plots', { x: -44, y: 54, label: 'lab_num' }),
  );

// Of img_sures the first is for planting and the second for when there is nothing to do;
// drawButton picks them by index.
prefab('gameres/plant', 'prefabs/UIPlant', () =>
  sheet(
    UIPlant,
    {
      height: 600,
      values: { uiZindex: 4, img_sures: frames('theme/button_green', 'theme/button_gray') },
    },
    plate('', { y: 194, size: [listWidth, 140] }),
    icon('img_icon', { x: -258, y: 196, size: [104, 104] }),
    label('lab_name', { x: -70, y: 226, size: [240, 36], align: 'left', style: 'heading' }),
    label('lab_desc', { x: -36, y: 176, size: [308, 62], align: 'left', style: 'small' }),
    label('lab_UseNum', { x: -80, y: 196, size: [420, 50], style: 'heading' }),
    pictureButton(
      'icon_shengji',
      'theme/up',
      { x: 92, y: 224, size: [52, 52], click: 'clickshowseedUp' },
      picture('node_up', 'theme/dot', { x: 20, y: 20 }),
    ),
    button('btn_sure', { x: 222, y: 186, size: [180, 84], click: 'onClickPlant', label: 'lab_state' }),
    plate('', { look: 'well', y: -84, size: [listWidth + 20, 396] }),
    list('tableView', { y: -84, size: [listWidth, 380], gap: [8, 8], padding: [0, 2] }, seed()),
  ),
);
