import { block, button } from './elements';
import { texts } from './texts';

/** A notice of the phone that offers to open the game again. */
export function noticePanel(title: string, text: string, canWait: boolean): HTMLElement {
  const { reopen, later } = texts();
  const buttons = block(
    'buttons',
    button('go', reopen, () => location.reload()),
  );
  const panel = block('cover', block('popup', block('title', title), text, buttons));
  if (canWait) buttons.prepend(button('plain', later, () => panel.remove()));
  return panel;
}
