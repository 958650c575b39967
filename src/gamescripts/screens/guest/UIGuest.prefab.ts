/*
 * Lays out the two guest screens of one bundle: the book with a card for each guest, and the
 * window about a single guest. Node names match the parts of the classes, and click names their
 * methods.
 */
import { Button, has, Pin, prefab } from '#engine';
import { book } from '#game/screens/shared/book';
import { button, cell, icon, label, list, picture, plate, popup, row, tab } from '#kit';
import { PbGuestItem } from './PbGuestItem';
import { UIGuest } from './UIGuest';
import { UIGuestView } from './UIGuestView';

const bundle = 'gameres/guest';
/**
 * The list is 650 wide to hold three cards and two gaps: 3 * 210 + 2 * 10. Change it together with
 * the columns in UIGuest.
 */
const [width, height] = [210, 226];

const guestCard = cell(
  PbGuestItem,
  { size: [width, height] },
  has(Button, { click: 'onClick' }),
  plate('', { look: 'well', y: 22, size: [width - 28, 152] }),
  icon('img_icon', { y: 22, size: [140, 140] }),
  label('lab_name', { y: -78, size: [width - 24, 40], style: 'name' }),
  picture('node_tips', 'icons_new/star', { x: 76, y: 82, size: [56, 56] }),
);

// One tab is enough here, as UIGuest hands btn_oringe to Tabs and fills in the guest types at run
// time.
prefab(bundle, 'prefabs/UIGuest', () =>
  book(
    UIGuest,
    {
      title: 'guestui_1',
      values: { uiZindex: 4 },
      tabs: [tab('btn_oringe', { size: [164, 64] })],
    },
    list('tableView', { size: [650, 700], gap: [10, 10] }, guestCard, has(Pin, { top: 10, bottom: 10 })),
    label('node_none', { size: [480, 80], style: 'name', caption: 'guestui_5' }),
  ),
);

/** What a guest likes. */
const liking = (name: string, sign: string, y: number) =>
  plate(
    '',
    { y, size: [500, 66] },
    picture('', sign, { x: -212, y: 2, size: [42, 42] }),
    label(name, { x: 24, y: 2, size: [412, 48], align: 'left' }),
  );

// Its uiZindex of 5 is above the book's 4, since a card opens it from there. The title is the part
// lab_name, which setInfo fills with the guest's name.
prefab(bundle, 'prefabs/UIGuestView', () =>
  popup(
    UIGuestView,
    { size: [580, 760], titleName: 'lab_name', values: { uiZindex: 5 } },
    plate('', { look: 'well', y: 186, size: [220, 200] }),
    icon('img_icon', { y: 186, size: [184, 184] }),
    label('lab_des', { y: 32, size: [490, 84] }),
    liking('lab_sweet', 'icons_new/task_403', -52),
    liking('lab_hobby', 'theme/favourite', -128),
    row(
      '',
      { y: -200, size: [500, 56], gap: 8 },
      label('lab_know', {}),
      picture('', 'icons_new/star', { size: [48, 48] }),
      label('lab_get', { style: 'heading' }),
    ),
    button('node_get', { y: -288, size: [260, 84], click: 'ClickGetReward', caption: 'popularui_009' }),
  ),
);
