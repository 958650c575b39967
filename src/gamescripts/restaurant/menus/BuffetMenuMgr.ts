import { FrameBase } from '#game/data/FrameBase';

/** The dishes on the buffet. */
export class BuffetMenuMgr extends FrameBase {}
