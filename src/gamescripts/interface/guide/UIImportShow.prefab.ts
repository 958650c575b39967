/*
 * Lays out a full-screen node for touches anywhere and, inside it, the button with the finger that
 * `UIImportShow` moves onto the entry.
 */
import { PbPublicSpine } from '#cfw/PbPublicSpine';
import { Button, has, node, prefab } from '#engine';
import { FillScreen } from '#kit';
import { UIImportShow } from './UIImportShow';

prefab('gameres/ui_public', 'prefabs/UIImportShow', () =>
  node(
    'UIImportShow',
    {},
    has(FillScreen),
    has(UIImportShow, { uiZindex: 6 }),
    node(
      'node_btn',
      {},
      has(Button, { click: 'clickCallBack', zoom: 1 }),
      node('guideFinger', {}, has(PbPublicSpine), node('spine')),
    ),
  ),
);
