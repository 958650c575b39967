/*
 * Builds a popup with a picture, a name and two buttons, and hands the player's choice to a
 * callback. Either button takes the popup away before it answers, so the callback runs with the
 * popup already gone.
 */
import { block, button, picture } from './elements';
import { texts } from './texts';

/** Asks the player whether the game may know name and picture. */
export class ProfilePanel {
  readonly element: HTMLElement;

  constructor(name: string, address: string, answered: (isAllowed: boolean) => void) {
    const { profile, profileText, refuse, allow } = texts();
    const choice = (classes: string, caption: string, isAllowed: boolean): HTMLElement =>
      button(classes, caption, () => {
        this.element.remove();
        answered(isAllowed);
      });
    const person = block('person', picture(address), name);
    const buttons = block('buttons', choice('plain', refuse, false), choice('go', allow, true));
    this.element = block('cover', block('popup', block('title', profile), profileText, person, buttons));
  }
}
