/*
 * Puts the phone's panels into one layer over the game's frame and loads their code only when a
 * panel is wanted. The show methods fetch the module, build a panel and add it to the layer; the
 * hide methods remove the panel last built, and do nothing if there has been none. A video or
 * purchase whose panel can't be loaded is closed instead, so that its owner still hears of an end.
 */
import { assets } from '#engine/assets/assets';
import type { Rect } from '#engine/core/geometry';
import type { ChatScreen } from '#host/ChatScreen';
import type { Purchase } from '#host/Purchase';
import type { Video } from '#host/Video';
import { block } from './elements';
import type { PurchasePanel } from './PurchasePanel';
import type { VideoPanel } from './VideoPanel';

/** Their script is fetched like a bundle's, so that the player hears of a newer game where it is missing. */
async function panels(): Promise<typeof import('./panels')> {
  // Awaited first: if this fetch fails, the import isn't tried and the error goes to the caller.
  await assets.source.code('phone');
  return import('./panels');
}

/** The screen of the phone, or of the chat application, as panels over the game. */
export class PhonePanels implements ChatScreen {
  private readonly layer = block('phone');
  private video: VideoPanel | undefined;
  private purchase: PurchasePanel | undefined;

  constructor(private readonly frame: HTMLElement) {
    // What the panels leave free belongs to the game.
    Object.assign(this.layer.style, {
      position: 'absolute',
      top: '0',
      left: '0',
      width: '100%',
      height: '100%',
      overflow: 'hidden',
      pointerEvents: 'none',
    });
    frame.append(this.layer);
  }

  add(panel: HTMLElement): void {
    this.layer.append(panel);
  }

  get size(): { width: number; height: number } {
    return { width: this.frame.clientWidth, height: this.frame.clientHeight };
  }

  /**
   * The layer lets touches through, so the area has to claim them with its own pointerEvents. The
   * returned function takes the area away again.
   */
  coverArea({ x, y, width, height }: Rect, tapped: () => void): () => void {
    const area = block('area');
    Object.assign(area.style, {
      position: 'absolute',
      left: `${x}px`,
      top: `${y}px`,
      width: `${width}px`,
      height: `${height}px`,
      pointerEvents: 'auto',
    });
    area.addEventListener('click', tapped);
    this.add(area);
    return () => area.remove();
  }

  async askForProfile(...question: Parameters<ChatScreen['askForProfile']>): Promise<void> {
    const { ProfilePanel } = await panels();
    this.add(new ProfilePanel(...question).element);
  }

  async showVideo(video: Video): Promise<void> {
    try {
      const { VideoPanel } = await panels();
      this.video = new VideoPanel(video);
      this.add(this.video.element);
      // Started only once the panel is in place: from here the clock runs, and the panel has set
      // onWatched by then.
      video.start();
    } catch (error) {
      // Nobody can watch it.
      console.error(error);
      // If loading failed, the video hasn't started and closes as NotReady, which frees
      // VideoPlayer for another.
      video.close();
    }
  }

  hideVideo(): void {
    this.video?.remove();
  }

  async showPurchase(purchase: Purchase): Promise<void> {
    try {
      const { PurchasePanel } = await panels();
      this.purchase = new PurchasePanel(purchase);
      this.add(this.purchase.element);
    } catch (error) {
      // Nobody can pay.
      console.error(error);
      // Nothing has been paid at this point, so it closes as cancelled and the store is free
      // again.
      purchase.close();
    }
  }

  hidePurchase(): void {
    this.purchase?.remove();
  }

  async offerUpdate(): Promise<void> {
    const { noticePanel, texts } = await panels();
    const { update, updateText } = texts();
    this.add(noticePanel(update, updateText, true));
  }

  async showEnd(): Promise<void> {
    const { noticePanel, texts } = await panels();
    const { end, endText } = texts();
    this.add(noticePanel(end, endText, false));
  }
}
