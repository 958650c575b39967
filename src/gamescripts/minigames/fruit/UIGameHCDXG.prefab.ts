/*
 * Describes the fruit game's window as a tree of nodes: scenery and ladder, the physics box, the
 * bar at the top, the gift card, the debug panel and the result. Node names match the part fields
 * of the components, and click values match their methods, so renaming one side means renaming the
 * other. The pictures of fruit and scenery set here hold only until a game starts and picks its
 * land.
 */
import { deskDepth } from '#content/pictures/games/measures';
import { Button, has, type NodeDescription, node, Pin, Prefab, prefab, view } from '#engine';
import { PhysicsWorld, RigidBody } from '#engine/physics/index';
import { manyRewards, resultWindow } from '#game/minigames/result/result.prefab';
import { button, FillScreen, grove, input, label, picture, pictureButton, plate, row } from '#kit';
import { HCDXG_Box } from './HCDXG_Box';
import { FruitMaxType } from './HCDXG_Controller';
import { HCDXG_Debug, tunable } from './HCDXG_Debug';
import { HCDXG_Gift } from './HCDXG_Gift';
import { HCDXG_UIGameOver } from './HCDXG_UIGameOver';
import { landBundle } from './lands';
import { Pb_HCDXG_Fruit } from './Pb_HCDXG_Fruit';
import { UIGameHCDXG } from './UIGameHCDXG';

/**
 * A picture to start with: setType replaces it on each piece, and the window's restart on the
 * ladder.
 */
const anyFruit = `${landBundle}:shucai/btn_shucai1`;

/**
 * The body starts static with radius 0, as initType sets it again; touchDownSet gives it its real
 * radius and lets it move.
 */
const fruit = new Prefab(landBundle, 'prefabs/Pb_HCDXG_Fruit', () =>
  node(
    'Pb_HCDXG_Fruit',
    {},
    has(Pb_HCDXG_Fruit),
    has(RigidBody, { isStatic: true, radius: 0 }),
    picture('icon', anyFruit),
  ),
);

/** Walls and ground: far thicker than anything falls in one step. */
const thickness = 400;
/**
 * x and y are the middle of the block, so a face lies half its size away. The desk's middle is at
 * -deskDepth - 200 and its height 400, which puts its top at -deskDepth, the height that deskVecY
 * works out.
 */
const solid = (name: string, x: number, y: number, size: [number, number]): NodeDescription =>
  node(name, { x, y, size }, has(RigidBody, { isStatic: true }));
/**
 * Puts the walls' inner faces on the screen's edges: (width + 400) / 2 less half the thickness,
 * 200, is width / 2. Pieces are clamped to the same edges by their own within, so both must change
 * together.
 */
const wallX = (view.width + thickness) / 2;

/** The middle of the strip that shows all kinds, on the ground. */
const ladderY = -deskDepth - 64;

// The desk is wider than the view by two thicknesses and so reaches under both walls, leaving no
// gap in the corners.
prefab(landBundle, 'prefabs/UIGameHCDXG', () =>
  node(
    'UIGameHCDXG',
    {},
    has(FillScreen),
    has(UIGameHCDXG, { uiZindex: 2 }),
    grove(),
    picture('scenery', `${landBundle}:scene_shucai/back`),
    row(
      'ladder',
      { y: ladderY, gap: 10 },
      ...Array.from({ length: FruitMaxType }, () => picture('', anyFruit, { size: [50, 50] })),
    ),
    node(
      'box',
      {},
      has(PhysicsWorld),
      has(HCDXG_Box, { pbFruit: fruit }),
      solid('desk', 0, -deskDepth - thickness / 2, [view.width + 2 * thickness, thickness]),
      solid('wall0', -wallX, 0, [thickness, 4 * view.width]),
      solid('wall1', wallX, 0, [thickness, 4 * view.width]),
      picture('aim', `${landBundle}:marks/aim`, { y: -30 }),
      node('fruitLayer'),
      picture('line', `${landBundle}:marks/limit`, { y: 400 }),
      node('targetFruitLayer'),
      node('effectLayer'),
      node('touchLayer', {}, has(FillScreen)),
    ),
    node(
      '',
      { size: [view.width, 68] },
      has(Pin, { top: 2, left: 0, right: 0, safe: true }),
      pictureButton('btn_gift', 'icons_new/pack_first', { x: -308, size: [66, 66], click: 'onClickGiftBox' }),
      pictureButton('btn_rank', 'restaurant/medal/cup', { x: -228, size: [60, 60], click: 'onClickRank' }),
      plate(
        '',
        { size: [220, 58] },
        label('txtScore', { y: 1, size: [190, 50], style: 'heading', fontSize: 40 }),
      ),
      pictureButton('btn_exit', 'theme/close', { x: 312, click: 'onClickExit' }),
    ),
    plate(
      'objGfit',
      { look: 'card', y: 250, size: [610, 372], active: false },
      has(HCDXG_Gift),
      // A tap on it is none on the box behind.
      has(Button, { click: 'onClickGiftBox', zoom: 1 }),
      label('', { y: 148, style: 'heading', caption: 'taskui_003' }),
      manyRewards(-20),
    ),
    node(
      'debugUI',
      { y: 420 },
      has(HCDXG_Debug),
      button('btn_debug', { x: -290, size: [120, 52], click: 'onClickDebug', caption: { text: 'Debug' } }),
      plate(
        'panel',
        { y: -320, size: [640, 560] },
        label('lblWorld', { y: 240, size: [600, 40], style: 'small' }),
        ...tunable.map((name, index) =>
          node(
            '',
            { y: 184 - index * 62 },
            label('', { x: -160, size: [260, 40], caption: { text: name } }),
            input(`value${index}`, { x: 140, size: [260, 56] }),
          ),
        ),
        button('', { x: -200, y: -222, size: [170, 56], click: 'onClickUse', caption: { text: '应用' } }),
        button('', { y: -222, size: [170, 56], click: 'onClickReset', caption: { text: '重置' } }),
        button('', { x: 200, y: -222, size: [170, 56], click: 'onClickOver', caption: { text: '结束' } }),
      ),
    ),
    resultWindow(HCDXG_UIGameOver, { name: 'objOver', hasManyRewards: true, values: { closeEmit: false } }),
  ),
);
