/*
 * Lays out the board that `UITarget` fills. It holds two views, `node_more` for a task and
 * `node_none` for when there is none, and the class switches between them by whether the task's
 * row exists.
 */
import { type NodeDescription, node, prefab } from '#engine';
import { adTicket, videoButton } from '#game/interface/popups/ads/adParts';
import { bar, button, icon, label, picture, plate, popup } from '#kit';
import { UITarget } from './UITarget';

/** Claiming and going share one place: the tutorial points there. */
const buttonsAt = -200;
/**
 * The claim button is 210 wide and moves to x -118 beside the doubled one, so it ends at -13,
 * while the video button, 220 wide at 113, starts at 3.
 */
const place = { y: buttonsAt, size: [210, 80] } as const;

/**
 * Index 0 stands at x -60 and index 1 at 140. The names end in the index, which is how the class
 * gets them as the array `node_award`.
 */
const award = (index: number): NodeDescription =>
  node(
    `node_award${index}`,
    { x: index * 200 - 60, y: -84 },
    icon('img_icon', { size: [64, 64] }),
    label('lab_award', { x: 42, align: 'left', style: 'name' }),
  );

prefab('gameres/target', 'prefabs/UITarget', () =>
  popup(
    UITarget,
    { size: [620, 650], title: 'taskui_001' },
    node(
      'node_more',
      {},
      plate(
        '',
        { y: 104, size: [540, 236] },
        label('lab_mub', { x: -246, y: 84, align: 'left', style: 'hint', caption: 'taskui_002' }),
        plate('', { look: 'well', x: -186, y: -14, size: [128, 128] }, icon('icon', { size: [80, 80] })),
        label('lab_desc0', { x: 76, y: 22, size: [360, 100], style: 'name' }),
        bar('img_progress', { x: 76, y: -62, size: [340, 36], label: 'lab_progress' }),
      ),
      plate('', { y: -84, size: [540, 104] }),
      label('lab_jl', { x: -246, y: -84, align: 'left', style: 'hint', caption: 'taskui_003' }),
      award(0),
      award(1),
      button('node_go', { ...place, color: 'yellow', click: 'clickGo', caption: 'taskui_004' }),
      button('node_btn', { ...place, click: 'ClickGetTaskAward', caption: 'taskui_005' }),
      videoButton('node_ad', {
        x: 113,
        y: buttonsAt,
        size: [220, 80],
        click: 'ClickMoreAward',
        sign: 'adIcon',
        label: 'lab_adReward',
      }),
      adTicket('ticketNode', { x: 113, y: buttonsAt - 56 }),
    ),
    node(
      'node_none',
      { active: false },
      picture('', 'icons_new/feature_facilities', { y: 50 }),
      label('lab_newTask', { y: -60, size: [480, 80], style: 'heading', caption: 'taskui_006' }),
    ),
  ),
);
