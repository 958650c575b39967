/*
 * Lays out the lantern fair: the lanterns held and the time left at the top, and below them one
 * column of offers. Both the window and the cell have a txtCount, each belonging to its own class.
 */
import { prefab } from '#engine';
import { amount, button, cell, icon, label, list, picture, plate, popup, tag } from '#kit';
import { PbActivity_nationalItem } from './PbActivity_nationalItem';
import { UIActivity_nationalday } from './UIActivity_nationalday';

/**
 * Four rows and their gaps take 4 * 180 + 3 * 8 = 744 of the list's 774, so the edge of a fifth
 * shows that there is more.
 */
const [width, height] = [560, 180];
/**
 * Shared by two buttons that are never shown together. btn_jumpgo moves down to -24 to leave room
 * for the tag above it.
 */
const right = { x: 180, size: [170, 68] } as const;

const offer = cell(
  PbActivity_nationalItem,
  { size: [width, height] },
  plate('', { look: 'well', x: -188, size: [164, 164] }),
  icon('nSprItem', { x: -188, size: [155, 155] }),
  label('txtName', { x: -10, y: 34, size: [176, 72], style: 'name' }),
  picture('', 'icons_new/lantern', { x: -50, y: -38, size: [52, 52] }),
  label('txtCount', { x: -20, y: -38, align: 'left', style: 'name' }),
  button('btn_exchange', {
    ...right,
    color: 'yellow',
    click: 'onClickExchange',
    caption: 'allAvtivity100001_6',
  }),
  tag('btn_zbyiyongyou', { x: 180, y: 44, size: [130, 42], color: 'green', caption: 'drawui_018' }),
  button('btn_jumpgo', { ...right, y: -24, click: 'onClickJumpGo', caption: 'privilegeui_005' }),
);

prefab('gameres/activity_model/nationalday', 'prefabs/UIActivity_nationalday', () =>
  popup(
    UIActivity_nationalday,
    { size: [640, 980], title: 'allAvtivity100001_3', ribbon: 'red', values: { uiZindex: 4 } },
    amount('txtCount', { x: -196, y: 390, width: 170, icon: 'icons_new/lantern' }),
    label('txtEndTime', { x: 90, y: 390, size: [380, 40], style: 'name' }),
    plate('', { look: 'well', y: -38, size: [584, 790] }),
    list('tbview', { y: -38, size: [width, 774], gap: [0, 8], padding: [0, 2] }, offer),
  ),
);
