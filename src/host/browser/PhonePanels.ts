import type { PhoneScreen } from '../PhoneScreen';
import type { Purchase } from '../Purchase';
import type { Video } from '../Video';
import { block } from './elements';
import type { PurchasePanel } from './PurchasePanel';
import type { VideoPanel } from './VideoPanel';

const panels = () => import('./panels');

/** The phone's screen as panels over the game. */
export class PhonePanels implements PhoneScreen {
  private readonly layer = block('phone');
  private video: VideoPanel | undefined;
  private purchase: PurchasePanel | undefined;

  constructor(frame: HTMLElement) {
    // Lengths within the panels follow the layer's width. What they leave free belongs to the game.
    Object.assign(this.layer.style, {
      position: 'absolute',
      inset: '0',
      overflow: 'hidden',
      containerType: 'inline-size',
      pointerEvents: 'none',
    });
    frame.append(this.layer);
  }

  add(panel: HTMLElement): void {
    this.layer.append(panel);
  }

  async showVideo(video: Video): Promise<void> {
    try {
      const { VideoPanel } = await panels();
      this.video = new VideoPanel(video);
      this.add(this.video.element);
      video.start();
    } catch {
      // Nobody can watch it.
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
    } catch {
      // Nobody can pay.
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
