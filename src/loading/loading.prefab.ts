/*
 * Builds the node tree of the loading screen and the clips that move it. The clips are plain data:
 * a track's key names the node it moves below the clip's player, so whoever renames `evening` or
 * `logo` must rename the key too. Looping clips start by themselves through `playsAtOnce`, while
 * the root holds `fadeout` and `welcome` without it. Buttons name their handlers as strings, so
 * these have to follow a renamed method as well.
 */
import { ClipPlayer, has, type NodeDescription, node, Pin, prefab, Toggle } from '#engine';
import type { ClipTrack } from '#engine/assets/clip';
import { msgBox } from '#globals/popups/messages';
import {
  bar,
  button,
  column,
  FillScreen,
  input,
  label,
  picture,
  pictureButton,
  plate,
  popup,
  richText,
  scroll,
  template,
} from '#kit';
import { evening, figure } from './evening/evening';
import { LoadingDebugToggle } from './LoadingDebugToggle';
import { UIAgeTips } from './UIAgeTips';
import { UILadingDebug } from './UILadingDebug';
import { UILoading } from './UILoading';
import { UIRealAuthenticate } from './UIRealAuthenticate';

/** From one value to the next, in equal times. */
const track = (property: ClipTrack['property'], length: number, ...values: number[]): ClipTrack => ({
  property,
  keys: values.map((value, index) => ({
    at: (index * length) / (values.length - 1),
    value,
    ease: 'quadInOut',
  })),
});

/**
 * Gives both axes the same keys, so that nothing gets stretched. `scaling(1.8, 1, 1.06, 1)` has
 * its keys at 0, 0.9 and 1.8 seconds; a looping clip has to end on its first value, or it jumps at
 * each turn. At least two values are needed: `track` divides by their number less one.
 */
const scaling = (length: number, ...values: number[]): ClipTrack[] => [
  track('scaleX', length, ...values),
  track('scaleY', length, ...values),
];

/** The player walks up to the door while the game appears behind it. */
const fadeout = {
  name: 'fadeout',
  length: 0.5,
  tracks: {
    '': [track('opacity', 0.5, 255, 0)],
    evening: [...scaling(0.5, 1, 1.3), track('y', 0.5, 0, 70)],
  },
  calls: [{ at: 0.5, method: 'fadeOutOver' }],
};

/** And steps back again. */
const welcome = {
  name: 'welcome',
  length: 0.5,
  tracks: { evening: [...scaling(0.5, 1.3, 1), track('y', 0.5, 70, 0)] },
};

/** The logo, up and down. */
const floating = { name: 'floating', length: 5, loop: true, tracks: { logo: [track('y', 5, 0, 10, 0)] } };

/** A button that wants to be pressed. */
const inviting = { name: 'inviting', length: 1.8, loop: true, tracks: { '': scaling(1.8, 1, 1.06, 1) } };

/**
 * The scroll view is 20 smaller than the well both ways and shares its middle, which leaves a rim
 * of 10: resize or move them together.
 */
const ageTips = (): NodeDescription =>
  popup(
    UIAgeTips,
    { name: 'agetips', size: [620, 850], title: 'layout_ageTitle', close: false },
    plate('', { y: 40, look: 'well', size: [550, 600] }),
    scroll('view', { y: 40, size: [530, 580] }, label('txttips', { width: 490, align: 'left' })),
    button('btnClose', { y: -322, click: 'onClickClose', caption: 'layout_ageClose' }),
  );

const realName = (): NodeDescription =>
  popup(
    UIRealAuthenticate,
    { name: 'realAuth', size: [620, 680], title: 'layout_realNameTitle', close: false },
    richText('richtxt', { y: 190, size: [540, 130], align: 'left' }),
    input('edit_name', { y: 64, size: [520, 76], placeholder: 'layout_realName' }),
    input('edit_id', { y: -40, size: [520, 76], limit: 18, placeholder: 'layout_realNumber' }),
    button('btnSubmit', { y: -206, size: [260, 88], click: 'onClickComplete', caption: 'layout_realSubmit' }),
  );

/** For testers: their texts are Chinese only. */
const debugPanel = (): NodeDescription => {
  // `{ text }` carries the words themselves, where other captions give a key such as
  // `layout_guestLogin`. Three buttons of 60 take 180 of the column's 200; a fourth would need
  // 240.
  const signIn = (click: string, text: string): NodeDescription =>
    button('', { size: [250, 60], color: 'blue', click, caption: { text } });
  return node(
    'loadingdebug',
    { size: [280, 600] },
    has(UILadingDebug),
    has(Pin, { left: 12, top: 150, safe: true }),
    plate('', { look: 'tip', size: [280, 600] }),
    scroll(
      'servers',
      { y: 100, size: [264, 370] },
      template(
        'toggle',
        { size: [250, 52] },
        has(LoadingDebugToggle),
        has(Toggle, { click: 'onClickToggle' }),
        checkMark('mark', 'theme/check_on'),
        checkMark('blank', 'theme/check_off'),
        label('serverName', { x: -60, align: 'left', style: 'light', fontSize: 22 }),
      ),
    ),
    column(
      '',
      { y: -192, size: [250, 200] },
      signIn('onClickRandYK', '上一次随机登录'),
      signIn('onClickRandYKNew', '(新)随机游客'),
      signIn('onClickDeviceLogin', '设备号登录'),
    ),
  );
};

/**
 * Both marks stand on one spot, 29 from the left edge of a row 250 wide, so either can take the
 * other's place. `debugPanel` may use this constant from above because it is first called further
 * down, by `prefab`.
 */
const checkMark = (name: string, source: string): NodeDescription => picture(name, source, { x: -96 });

/**
 * Shared by the bar and its text, which is 40 narrower and so keeps 20 free at either end.
 */
const progressWidth = 520;

// Later siblings lie over earlier ones, so the popups follow the screen and `msgbox` comes last.
// `Pin` places the outer node while `floating` moves `logo` inside it: on one node both would set
// the same position.
prefab('loading', 'prefabs/UILoading', () =>
  node(
    'UILoading',
    {},
    has(FillScreen),
    has(UILoading),
    has(ClipPlayer, { clips: [fadeout, welcome] }),
    evening(),
    node(
      '',
      { size: [600, 360] },
      has(Pin, { top: 24, safe: true }),
      has(ClipPlayer, { clips: [floating], playsAtOnce: true }),
      picture('logo', 'theme/logo'),
    ),
    node(
      '',
      { size: [720, 300] },
      has(Pin, { bottom: 0, safe: true }),
      node(
        'nLoginBtns',
        { y: 36, size: [280, 92] },
        has(ClipPlayer, { clips: [inviting], playsAtOnce: true }),
        button('btnLogin', {
          size: [280, 92],
          color: 'yellow',
          click: 'onClickLoginYK',
          caption: 'layout_guestLogin',
        }),
      ),
      bar('sprPercent', { y: -84, size: [progressWidth, 42], color: 'yellow' }),
      label('txtPercent', { y: -83, size: [progressWidth - 40, 40], style: 'light', caption: '' }),
      node('nSpineLoad', { y: -68 }, figure('spines_new/waiter_1', 'f_walk', { x: 0, y: 0, scale: 0.6 })),
      label('txtVersion', { x: 346, y: -132, align: 'right', style: 'count', fontSize: 20 }),
    ),
    node(
      'nAgetip',
      { size: [84, 84] },
      has(Pin, { right: 16, top: 16, safe: true }),
      pictureButton(
        'btnAgetip',
        'theme/round_green',
        { click: 'onClickAgeTips' },
        label('', { y: 3, style: 'light', caption: { text: '8+' } }),
      ),
    ),
    debugPanel(),
    ageTips(),
    realName(),
    msgBox('msgbox'),
  ),
);
