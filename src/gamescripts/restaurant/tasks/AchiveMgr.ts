/*
 * Tells whether some configured achievement counts a target, so that its progress is worth
 * reporting.
 */
import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';

/** Knows what the achievements count. */
export class AchiveMgr extends FrameBase {
  needUpload(targetType: number): boolean {
    return Object.values(gd.config.achieve).some(({ target }) => target === targetType);
  }
}
