import { UIMsgBox } from '#cfw/UIMsgBox';
import { UIToast } from '#cfw/UIToast';
import { assets, has, type NodeDescription, node, Sprite, view } from '#engine';
import { button, label, popup, row } from '#kit';

/** The message box: a title, a text and up to three buttons, which the code fills. */
export const msgBox = (name = 'UIMsgBox'): NodeDescription =>
  popup(
    UIMsgBox,
    { name, size: [560, 420], titleName: 'lblTitle', close: 'btnClose' },
    label('lblContent', { y: 30, size: [460, 180], style: 'name', fontSize: 28 }),
    // Side by side, or alone in the middle.
    row(
      '',
      { y: -122, size: [470, 84], gap: 26 },
      button('btnCancel', { size: [210, 80], color: 'plain', label: 'lblCancelTitle' }),
      button('btnSure', { size: [210, 80], label: 'lblSureTitle' }),
    ),
  );

/** A strip with one line that comes and goes. */
export const toast = (): NodeDescription =>
  node(
    'UIToast',
    { size: [view.width, 64] },
    has(UIToast, { atlas: assets.common.atlas('theme') }),
    node('bg', { size: [620, 64] }, has(Sprite, { source: 'theme/di_guanggao_', mode: 'sliced' })),
    label('txt', { size: [500, 56], style: 'light' }),
  );
