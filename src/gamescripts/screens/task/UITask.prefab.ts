/*
 * Lays out the task window: a page for the day and a page for the achievements in the same space,
 * of which UITask shows one at a time. The rows of both lists come from the task helper, and the
 * chest helper places a chest above the bar. Names and clicks are given as text and must match the
 * parts and methods of the classes attached with has.
 */
import { Button, type Content, has, type NodeDescription, node, Pin, prefab } from '#engine';
import { book } from '#game/screens/shared/book';
import { bar, button, cell, column, icon, label, list, picture, plate, row, tab, template } from '#kit';
import { PbAchieveItem } from './PbAchieveItem';
import { PbAchievementPart } from './PbAchievementPart';
import { PbTaskAward } from './PbTaskAward';
import { PbTaskItem } from './PbTaskItem';
import { PbTaskPart } from './PbTaskPart';
import type { TaskRow } from './TaskRow';
import { UITask } from './UITask';

const [width, height] = [650, 124];
/**
 * Shared by the button that goes there and the one that claims. They can lie on the same spot
 * because draw shows only one of them.
 */
const place = { x: 226, size: [160, 66] } as const;

/** A task with its progress, and the button that goes there or claims. `open` says what it is while it is under way. */
const task = (type: new () => TaskRow<any>, open: NodeDescription, ...contents: Content[]): NodeDescription =>
  cell(
    type,
    { size: [width, height] },
    label('lab_name', { x: -60, y: 26, size: [360, 56], style: 'name', align: 'left', fontSize: 24 }),
    bar('img_progress', { x: -46, y: -30, size: [332, 34], label: 'lab_progress' }),
    open,
    button('btn_claim', { ...place, color: 'yellow', click: 'clickBtn', caption: 'taskui_005' }),
    label('node_claimed', { x: place.x, size: [150, 50], style: 'hint', caption: 'dtaskui_001' }),
    ...contents,
  );

/**
 * The same in the three states, so a chest keeps its size when it opens.
 */
const side = 78;
/** Where the chests stand above the bar of points, which ends at the last one. */
const barWidth = 560;
/**
 * The bar is centred on x 20, so its left edge is at 20 - 280 = -260. The star and the number of
 * points are centred 10 to the left of that.
 */
const barStart = -270;

/**
 * The index ends the node names, from which PbTaskPart gathers its arrays by chest. The points set
 * both the place and the caption. They are fixed here, while the claim goes by the config, so a
 * change there has to be made here too.
 */
const chest = (index: number, points: number): NodeDescription => {
  // Starts hidden, until refrashUi knows the state and shows one of the three. The extra contents
  // come before the picture, so the rays lie behind the present.
  const present = (name: string, source: string, ...contents: Content[]) =>
    node(name, { active: false }, ...contents, picture('', source, { size: [side, side] }));
  // 30 points stand at -270 + 168 - 40 = -142, 60 at 26 and 100 at 250.
  return node(
    '',
    { x: barStart + (barWidth * points) / 100 - 40, y: 24 },
    node(
      `btn_gift${index}`,
      { y: 26, size: [110, 100] },
      has(Button, { click: ['onClickGift', String(index)] }),
      present(`node_closed${index}`, 'icons_new/pack_first'),
      present(`node_ready${index}`, 'icons_new/pack_first', picture('', 'theme/rays', { size: [150, 150] })),
      present(`node_opened${index}`, 'theme/check_on'),
    ),
    label('', { y: -62, style: 'count', caption: { text: String(points) } }),
    node(
      `node_awards${index}`,
      { y: -126 },
      has(PbTaskAward),
      column(
        '',
        { size: [110, 76], gap: 4 },
        template(
          'node_item',
          { size: [110, 34] },
          icon('icon', { x: -34, size: [34, 34] }),
          label('lab', { x: -12, align: 'left', style: 'count', fontSize: 20 }),
        ),
      ),
    ),
  );
};

/**
 * Stretches a page to the edges of its parent, so both pages cover the same area.
 */
const filled = has(Pin, { left: 0, right: 0, top: 0, bottom: 0 });

// The upper plate starts 10 from the top and is 330 high, so it ends at 340, and the task list
// pinned at 350 leaves a gap of 10. The achievement row uses a plain label as btn_open: it has
// nowhere to go, but draw still needs a node of that name to switch. The reward popup opened from
// here has uiZindex 5, one more than this window.
prefab('gameres/task', 'prefabs/UITask', () =>
  book(
    UITask,
    { title: 'dtaskui_002', values: { uiZindex: 4 }, tabs: [tab('btn_tab', { size: [200, 64] })] },
    node(
      'pb_task',
      {},
      has(PbTaskPart),
      filled,
      plate(
        '',
        { size: [660, 330] },
        has(Pin, { top: 10 }),
        row(
          '',
          { y: 138, size: [620, 36], gap: 8 },
          label('lab_time', { style: 'small', caption: 'dtaskui_003' }),
          label('lab_timedown', { style: 'name' }),
        ),
        bar('img_progress', { x: 20, y: -38, size: [barWidth, 36], color: 'yellow' }),
        chest(0, 30),
        chest(1, 60),
        chest(2, 100),
        picture('', 'theme/star_on', { x: barStart, y: -36, size: [70, 70] }),
        label('lab_progress', { x: barStart, y: -38, style: 'count' }),
        node(
          'node_jump',
          { x: barStart, y: 12, opacity: 0 },
          label('lab_jump', { style: 'big', fontSize: 34 }),
        ),
      ),
      list(
        'tableView',
        { size: [654, 500], gap: [0, 8], padding: [2, 2] },
        task(
          PbTaskItem,
          button('btn_open', { ...place, click: 'clickBtn', caption: 'taskui_004' }),
          picture('', 'theme/star_on', { x: -282, y: 20, size: [56, 56] }),
          label('lab_num', { x: -282, y: 18, style: 'count' }),
          icon('img_reward_icon', { x: -296, y: -32, size: [40, 40] }),
          label('lab_reward_num', { x: -258, y: -32, style: 'count', fontSize: 19 }),
        ),
        has(Pin, { top: 350, bottom: 8 }),
      ),
    ),
    node(
      'pb_achieve',
      {},
      has(PbAchievementPart),
      filled,
      list(
        'tableView',
        { size: [654, 700], gap: [0, 8], padding: [2, 2] },
        task(
          PbAchieveItem,
          label('btn_open', { x: place.x, size: [150, 50], style: 'small', caption: 'workshop_0011_dy' }),
          picture(
            '',
            'theme/medal',
            { x: -282, size: [72, 72] },
            picture('', 'theme/star_on', { size: [46, 46] }),
          ),
        ),
        has(Pin, { top: 8, bottom: 8 }),
      ),
    ),
  ),
);
