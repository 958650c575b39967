import type { Rect } from '#engine/core/geometry';
import type { PhoneScreen } from './PhoneScreen';

/** What the chat application shows over the game. Lengths are in the screen's pixels. */
export interface ChatScreen extends PhoneScreen {
  readonly size: { width: number; height: number };
  /** Lets an unseen part of the screen take the taps meant for the game, until the result is called. `y` counts from above. */
  coverArea(area: Rect, tapped: () => void): () => void;
  /** Asks the player whether the game may know this name and this picture. */
  askForProfile(name: string, picture: string, answered: (isAllowed: boolean) => void): void;
}
