/*
 * Draws a purchase as a sheet and leads it through three states in one container, the till: cards
 * to choose from, waiting, and the outcome. The panel decides nothing about the money: it hands
 * the chosen card to the purchase and draws what onEnd reports. Closing goes through the purchase
 * too, whose owner then has the panel removed.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { Card, type Outcome, type Purchase } from '#host/Purchase';
import { cardPictures, outcomeMarks, storeSign } from './cards';
import { addressOf, block, button, picture } from './elements';
import { productPicture } from './productPicture';
import { texts } from './texts';

/** So long the player sees that all went well (ms). */
const thanks = 1600;

/** The store's sheet: what is bought, how it is paid, and how that went. */
export class PurchasePanel {
  readonly element: HTMLElement;
  private readonly till = block('till');
  private card = Card.good;

  constructor(private readonly purchase: Purchase) {
    const { store, game } = texts();
    const { title, count, icon, price } = purchase.product;
    // A single piece shows no count: 1 gives the name alone, 1200 adds "× 1,200".
    const name = i18nMgr.getCfgTxt(title) + (count > 1 ? ` × ${count.toLocaleString('en')}` : '');
    this.element = block(
      'cover low',
      block(
        'shop',
        block('sign', picture(addressOf(storeSign)), store),
        button('close', '', () => purchase.close()),
        block(
          'goods',
          block('frame', productPicture(icon)),
          block('what', block('name', name), game),
          block('price', price),
        ),
        this.till,
      ),
    );
    purchase.onEnd = (outcome) => this.show(outcome);
    this.offerCards();
  }

  remove(): void {
    this.element.remove();
  }

  private offerCards(): void {
    const { pay, free, cards } = texts();
    // The enum's values are the keys of both texts and pictures, so a new card needs an entry in
    // each.
    const choices = Object.values(Card).map((card) => {
      const { name, what } = cards[card];
      const choice = document.createElement('label');
      choice.className = 'choice';
      const input = document.createElement('input');
      Object.assign(input, { type: 'radio', name: 'card', checked: card === this.card });
      input.addEventListener('change', () => {
        this.card = card;
      });
      choice.append(input, picture(addressOf(cardPictures[card])), block('what', block('name', name), what));
      return choice;
    });
    const go = button('go', `${pay} ${this.purchase.product.price}`, () => this.pay());
    this.till.replaceChildren(...choices, go, block('free', free));
  }

  private pay(): void {
    // Waiting has to be drawn before the purchase is told to pay: the empty card is declined at
    // once, within that call, and show fills the till. In the other order the waiting state would
    // replace that result and stay.
    this.till.replaceChildren(block('wait'), block('said', texts().paying));
    // The purchase ignores close while the money is on the way, so the button goes.
    this.element.querySelector('.close')!.remove();
    this.purchase.pay(this.card);
  }

  private show(outcome: Outcome): void {
    const { outcomes, back } = texts();
    const close = (): void => this.purchase.close();
    const [mark, said] = [picture(addressOf(outcomeMarks[outcome])), block('said', outcomes[outcome])];
    mark.className = 'mark';
    this.till.replaceChildren(mark, said);
    // Only a plain success closes by itself, after 1600 ms; the other outcomes stay until the
    // player presses the button.
    if (outcome === 'paid') window.setTimeout(close, thanks);
    else this.till.append(button('go', back, close));
  }
}
