import { FrameBase } from '#game/data/FrameBase';

/** What the player pays with money. */
export class FeeData extends FrameBase {}
