import { Button, extend, has, type NodeDescription, node, prefab, Sprite } from '#engine';
import { button, cell, input, label, list, onOff, picture, plate, popup, redDot, row, stretched } from '#kit';
import { PbUserHeadItem } from './PbUserHeadItem';
import { UIChangeHeads } from './UIChangeHeads';
import { UIChangeNickName } from './UIChangeNickName';
import { UISystemInfo } from './UISystemInfo';

/**
 * The common width of the lines in the window. The places at the right edge are reckoned from it:
 * a switch stands at 540 / 2 - 76 = 194 and the red dot of the zoom line at 540 / 2 - 20 = 250.
 * The three language buttons need 3 * 166 + 2 * 16 = 530 of it, so a fourth wouldn't fit.
 */
const width = 540;

/** A line with a caption and a switch. */
const choice = (name: string, y: number, caption: string, click: string, mark?: NodeDescription) =>
  plate(
    '',
    { y, size: [width, 72] },
    label('', { x: -60, size: [340, 44], style: 'name', align: 'left', caption }),
    onOff(name, { x: width / 2 - 76, click }),
    mark ?? false,
  );

/** Each language bears its own name. */
const language = (name: string, text: string, click: string): NodeDescription =>
  stretched(
    name,
    'theme/small_green',
    { size: [166, 64] },
    has(Button, { click }),
    label('caption', { y: 2, size: [146, 44], style: 'count', caption: { text } }),
  );

/**
 * A line of text that can be tapped, without a plate behind it. Two of them with their gap take 2
 * * 230 + 20 = 480 of the row's 540.
 */
const link = (caption: string, click: string): NodeDescription =>
  node(
    '',
    { size: [230, 40] },
    has(Button, { click }),
    label('', { size: [230, 36], style: 'small', color: 0x3b7fa6, caption }),
  );

/** Both stand over the settings until they are closed. */
const hidden = { active: false };

/**
 * The cell's width must agree with the four columns that `UIChangeHeads` sets: 4 * 122 = 488
 * leaves 28 of the list's 516 for gaps and padding. The list has to stay two levels below its
 * cells' picker, the popup's node, because `PbUserHeadItem` climbs that far to find it.
 */
const heads = popup(
  UIChangeHeads,
  { size: [600, 700], title: 'changename_005', values: { closeEmit: false } },
  plate('', { look: 'well', y: -24, size: [532, 560] }),
  list(
    'tbview',
    { y: -24, size: [516, 540], gap: [6, 8], padding: [4, 4] },
    cell(
      PbUserHeadItem,
      { size: [122, 126] },
      has(Button, { click: 'onClickSelected' }),
      node('sprHead', { size: [98, 98] }, has(Sprite)),
      picture('nSelectd', 'theme/check_on', { x: 36, y: -36, scale: 0.8, active: false }),
    ),
  ),
);

/**
 * The field takes at most 16 characters; whether there is a name at all is tested only on the
 * button's click, in `onClickChangeName`.
 */
const nickname = popup(
  UIChangeNickName,
  { size: [560, 400], title: 'changename_001', values: { closeEmit: false } },
  input('editbox', { y: 34, size: [440, 72], limit: 16, placeholder: 'changename_002' }),
  button('btn_bq1', { y: -92, click: 'onClickChangeName', caption: 'drawui_004' }),
);

// Both panels are added after the window's own contents and are looked up there by their class
// names, in `UISystemInfo.panel`. The three switches stand 82 apart, at 110, 28 and -54, which
// leaves 10 between plates 72 high; another line there means moving all that stands below.
prefab('gameres/tipnodes/systemInfo', 'prefabs/UISystemInfo', () =>
  extend(
    popup(
      UISystemInfo,
      { size: [620, 800], title: 'layout_title', values: { uiZindex: 5 } },
      plate(
        '',
        { look: 'card_green', y: 238, size: [width, 150] },
        stretched(
          'btn_head',
          'theme/well',
          { x: -194, size: [116, 116] },
          has(Button, { click: 'onClickChangeHeads' }),
          node('nHeadNode'),
          picture('nHeadFlag', 'theme/pencil', { x: 44, y: -44, size: [44, 44] }),
        ),
        node(
          'btn_name',
          { x: 66, y: 28, size: [360, 56] },
          has(Button, { click: 'onClickChangeNickName' }),
          label('txtName', { x: -24, size: [290, 48], style: 'heading', align: 'left' }),
          picture('nBtnChangeNM', 'theme/pencil', { x: 146, size: [40, 40] }),
        ),
        label('txtID', { x: 50, y: -30, size: [328, 36], style: 'small', align: 'left' }),
      ),
      choice('tog_audio', 110, 'sysui_0001', 'clickToggleAudio'),
      choice('tog_audio_effect', 28, 'sysui_0002', 'clickToggleAudioEffect'),
      choice('tog_scale', -54, 'sysui_0003', 'clickToggleScale', redDot('red', { x: width / 2 - 20, y: 26 })),
      label('', { y: -120, size: [width, 36], style: 'name', caption: 'sysui_0004' }),
      row(
        '',
        { y: -174, size: [width, 70], gap: 16 },
        language('sprLangCh', '简体中文', 'onClickLangCh'),
        language('sprLangTw', '繁體中文', 'onClickLangTw'),
        language('sprLangEn', 'English', 'onClickLangEn'),
      ),
      row(
        'nLayoutLink',
        { y: -240, size: [width, 44], gap: 20 },
        link('layout_readPrivacy', 'onClickPricacy'),
        link('layout_readAgreement', 'onClickRegister'),
      ),
      label('txtVersion', { y: -292, style: 'hint', caption: { key: 'message_0013' } }),
      node(
        'btn_channel',
        { y: -328, size: [300, 36] },
        has(Button, { click: 'onClickHideSetDebugUI', zoom: 1 }),
        label('txtChannel', { style: 'hint' }),
      ),
    ),
    {},
    extend(heads, hidden),
    extend(nickname, hidden),
  ),
);
