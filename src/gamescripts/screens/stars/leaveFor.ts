/*
 * Leaves the star screen: the click sounds, the screen is hidden, and only then the given function
 * runs or the jump is made.
 */
import type { eJumpType } from '#game/definitions/eJumpType';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { GameAudioMgr } from '#globals/GameAudioMgr';

/** Closes the hub and goes somewhere else. */
export function leaveFor(target: eJumpType | (() => void)): void {
  GameAudioMgr.playClick();
  NodeMgr.instance.firstMutex.hideAddStars();
  if (typeof target === 'function') target();
  else Navigation.inst.JumpTo(target);
}
