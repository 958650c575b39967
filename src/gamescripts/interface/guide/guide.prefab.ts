/*
 * Builds the node trees of the two guide overlays: one with full-screen and masked buttons that a
 * step waits on, and one that is a mere hint. Both take their bubble from `hint` and their finger
 * from `finger`. Node names and click names are the link to the component classes, so renaming
 * `nDes`, `txtDes` or `nArraw` here means renaming the part there.
 */
import { PbPublicSpine } from '#cfw/PbPublicSpine';
import { Button, has, type NodeDescription, node, type Placement, prefab, Spotlight } from '#engine';
import { button, FillScreen, label, picture, plate, stretched } from '#kit';
import { UIGuideInfo } from './UIGuideInfo';
import { UIGuideInfo_Will } from './UIGuideInfo_Will';

/** Above the popups, and below what tells of a lost connection. */
const values = { uiZindex: 6 };

const grandpa = (pose: string): string => `gameres/guide:${pose}`;

const finger = (): NodeDescription => node('nArraw', {}, has(PbPublicSpine), node('spine'));

/** What Grandpa says beside something to tap. */
const hint = (name: string, text: string, ...contents: NodeDescription[]): NodeDescription =>
  node(
    name,
    { size: [500, 176] },
    plate('', { look: 'bubble', x: 24, size: [452, 160] }),
    picture('', grandpa('grandpa_hint'), { x: -178, y: 6 }),
    label(text, { x: 62, size: [336, 128], style: 'name', align: 'left' }),
    ...contents,
  );

/** Grandpa himself, large, with what he has to say. */
const speech = (place: Placement): NodeDescription =>
  node(
    'nDes',
    place,
    picture('', grandpa('grandpa'), { x: 310, y: 36 }),
    stretched(
      '',
      'theme/bubble',
      { size: [420, 300] },
      label('txtDes', { y: 42, size: [352, 180], fontSize: 28, style: 'name', align: 'left' }),
      button('btn_shengyu', { y: -98, size: [240, 74], click: 'clickContinue', label: 'txtBtnDes' }),
    ),
  );

// Holds two ways to speak: the large `nDes` with `txtDes`, and the small `nDes2` with `txtDes2`.
// The button of either calls the same `clickContinue`.
prefab('gameres/guide', 'prefabs/UIGuideInfo', () =>
  node(
    'UIGuideInfo',
    {},
    has(FillScreen),
    has(UIGuideInfo, { ...values, enableSUpdate: true }),
    node('', {}, has(FillScreen), has(Button, { click: 'clickSwallowContinue', zoom: 1 })),
    node('nGray', {}, has(FillScreen), has(Spotlight)),
    node(
      'nMask',
      {},
      node('nMaskGray', {}, has(FillScreen), has(Spotlight)),
      node('btnMask', {}, has(Button, { click: 'clickMask', zoom: 1 })),
    ),
    speech({ x: -135 }),
    hint(
      'nDes2',
      'txtDes2',
      button('btn_next', { x: 150, y: -92, size: [170, 64], click: 'clickContinue', label: 'txtBtnDesmin' }),
    ),
    finger(),
  ),
);

// Here the small bubble itself is called `nDes` and has no button, because a touch anywhere on the
// root ends the hint.
prefab('gameres/guide', 'prefabs/UIGuideInfo_Will', () =>
  node(
    'UIGuideInfo_Will',
    {},
    has(FillScreen),
    has(UIGuideInfo_Will, values),
    hint('nDes', 'txtDes'),
    finger(),
  ),
);
