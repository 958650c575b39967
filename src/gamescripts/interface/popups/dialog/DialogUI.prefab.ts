/*
 * Lays out the question window: title, text and two answer buttons, whose captions are filled in
 * by `DialogUI`. It has no close button, so the player has to answer.
 */
import { prefab } from '#engine';
import { button, label, popup } from '#kit';
import { DialogUI } from './DialogUI';

prefab('gameres/public', 'restaurant/dialogViewUI', () =>
  popup(
    DialogUI,
    { size: [580, 408], titleName: 'title', close: false, values: { uiZindex: 6 } },
    label('desc', { y: 30, size: [480, 130], fontSize: 28 }),
    button('leftBtn', { x: -122, y: -110, color: 'plain', click: 'onClickLeftBtn', label: 'leftBtnLbl' }),
    button('rightBtn', { x: 122, y: -110, click: 'onClickRightBtn', label: 'rightBtnLbl' }),
  ),
);
