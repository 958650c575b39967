/*
 * Registers the descriptions of the windows of the globals bundle as soon as the module is loaded,
 * each as a function that returns a tree of nodes. The trees and the window classes are tied by
 * plain strings: node names repeat the names of the fields marked with part, and click names
 * repeat methods. Whoever renames one side has to rename the other.
 */
import { assets, extend, has, InputBlocker, type NodeDescription, node, prefab } from '#engine';
import {
  button,
  checkBox,
  FillScreen,
  label,
  picture,
  plate,
  popup,
  row,
  scroll,
  splash,
  stretched,
} from '#kit';
import { msgBox, toast } from './messages';
import { PbCircleLoading } from './PbCircleLoading';
import { UIAgreement } from './UIAgreement';
import { UICommonLoading } from './UICommonLoading';
import { UIModuleBundleLoad } from './UIModuleBundleLoad';
import { UINetLoading } from './UINetLoading';

/** The windows that lie above everything. */

const bundle = 'globals';

const globalPrefab = (name: string, describe: () => NodeDescription): void => {
  prefab(bundle, `res/commtips/prefabs/${name}`, describe);
};

// Called without an argument, so that the name stays the default, UIMsgBox. The toast takes none
// and is passed as it is.
globalPrefab('UIMsgBox', () => msgBox());
globalPrefab('UIToast', toast);

/** Lighter than the backdrop of a window: it is soon gone. */
const shade = (name: string): NodeDescription => extend(splash(), { name, opacity: 100 });

/** A turning ring. */
const spinner = (name: string, scale = 1): NodeDescription => picture(name, 'theme/spinner', { scale });
/**
 * PbCircleLoading sits on the outer node and turns the inner one, nCircle. The outer name counts
 * too: UINetLoading switches the ring on and off through its field circle.
 */
const turning = (y = 0, scale = 1): NodeDescription =>
  node('circle', { y }, has(PbCircleLoading), spinner('nCircle', scale));

globalPrefab('UICommonLoading', () =>
  node('UICommonLoading', {}, has(FillScreen), has(UICommonLoading), shade(''), turning()),
);

// The ring stands here without PbCircleLoading, since the window's own update turns nCircle by the
// same step.
globalPrefab('UIModuleBundleLoad', () =>
  node(
    'UIModuleBundleLoad',
    {},
    has(FillScreen),
    has(UIModuleBundleLoad),
    plate('', { look: 'tip', size: [160, 160] }),
    spinner('nCircle', 0.9),
    label('txtPercent', { y: -60, style: 'count' }),
  ),
);

// The atlas is looked up when the description runs, not when the module loads, and by then the
// bundle has to be there. The empty nFaild is needed as well: UINetLoading sets its active flag
// whenever it is enabled.
globalPrefab('UINetLoading', () =>
  node(
    'UINetLoading',
    {},
    has(FillScreen),
    has(UINetLoading, { atlas: assets.bundle(bundle)!.atlas('connection') }),
    shade('nGray'),
    stretched('', 'theme/popup', { size: [520, 310] }, has(InputBlocker)),
    turning(56, 1.5),
    node('flag', { y: 56 }, picture('sprFlag', 'globals:connection/icon_wangluobodong', { scale: 0.65 })),
    label('txtdes', { y: -68, size: [440, 76], style: 'heading', fontSize: 26 }),
    node('nFaild'),
  ),
);

const link = (click: string, caption: string, y: number): NodeDescription =>
  button('', { y, size: [500, 54], color: 'plain', click, caption });

// There is no close button, so the player leaves by one of the two at the bottom: onClickCancel
// ends the application, and onClickComplete goes on only when agreeToggle is checked.
globalPrefab('UIAgreement', () =>
  popup(
    UIAgreement,
    { size: [640, 960], title: 'layout_agreementTitle', close: false },
    plate('', { y: 152, look: 'well', size: [570, 500] }),
    scroll(
      'view',
      { y: 152, size: [550, 480] },
      label('txt', { width: 510, align: 'left', caption: 'layout_agreementText' }),
    ),
    link('onClickRegister', 'layout_readAgreement', -138),
    link('onClickPricacy', 'layout_readPrivacy', -200),
    row(
      '',
      { y: -268, size: [540, 60], gap: 14 },
      checkBox('agreeToggle', { click: 'onClickAgreeInfoToggle' }),
      label('', {
        size: [440, 56],
        align: 'left',
        style: 'name',
        fontSize: 24,
        caption: 'layout_agreementNames',
      }),
    ),
    button('btnCancel', { x: -140, y: -366, color: 'plain', click: 'onClickCancel', caption: 'drawui_005' }),
    button('btnAgree', { x: 140, y: -366, click: 'onClickComplete', caption: 'layout_agree' }),
  ),
);
