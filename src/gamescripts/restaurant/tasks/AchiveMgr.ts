import { FrameBase } from '#game/data/FrameBase';

/** The achievements. */
export class AchiveMgr extends FrameBase {}
