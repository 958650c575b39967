/*
 * Shows a video with a countdown, then a popup that depends on whether the proof came. Two timers
 * run side by side: the video's own clock decides when it has ended, while the interval here only
 * draws the seconds and takes the close button away. The interval runs until the popup comes or
 * the panel is removed.
 */
import type { Video } from '#host/Video';
import { commercial } from './commercial';
import { addressOf, block, button, picture } from './elements';
import { texts } from './texts';

/** The video, and the thanks for having watched it. */
export class VideoPanel {
  readonly element: HTMLElement;
  private readonly news: HTMLElement;
  private readonly countdown: HTMLElement;
  private readonly timer: number;

  constructor(private readonly video: Video) {
    const { ad, brand, slogan, left, proving } = texts();
    const film = picture(addressOf(commercial));
    film.addEventListener('click', () => video.touch());

    const name = document.createElement('b');
    name.textContent = brand;
    const promise = document.createElement('span');
    promise.textContent = slogan;
    const seconds = document.createElement('b');
    this.countdown = block('pill', seconds, left);
    this.news = block('news', block('pill', ad), this.countdown);
    const close = button('close', '', () => video.close());
    this.element = block('video', film, block('brand', name, promise), this.news, close);

    let rest = video.length;
    // With a length of 5 it shows 5 at once and 1 after four seconds; the call at five seconds
    // brings rest to -1 and the text changes to proving. The button goes because the video ignores
    // close while its proof is on the way.
    const count = (): void => {
      seconds.textContent = String(rest);
      rest -= 1;
      if (rest >= 0) return;
      this.countdown.textContent = proving;
      close.remove();
    };
    count();
    this.timer = window.setInterval(count, 1000);
    video.onWatched = (isProven) => this.thank(isProven);
  }

  remove(): void {
    window.clearInterval(this.timer);
    this.element.remove();
  }

  private thank(isProven: boolean): void {
    window.clearInterval(this.timer);
    this.countdown.remove();
    const { watched, ready, claim, unproven, back, again } = texts();
    const close = (): void => this.video.close();
    // cover is declared further down; that works because the function reads it only on a click.
    const buttons = isProven
      ? [button('go', claim, close)]
      : [button('plain', back, close), button('go', again, () => this.proveAgain(cover))];
    const text = isProven ? ready : unproven;
    const cover = block('cover', block('popup', block('title', watched), text, block('buttons', ...buttons)));
    this.element.append(cover);
  }

  private proveAgain(cover: HTMLElement): void {
    cover.remove();
    // Put back before retry: if the answer comes at once, thank has to find it in place to remove
    // it again.
    this.news.append(this.countdown);
    this.video.retry();
  }
}
