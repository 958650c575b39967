/** Seconds for which a late answer lets the player wait. */
const lateness = 6;

/** What testers choose to go wrong. */
export class Switches {
  hasVideos = true;
  canSignIn = true;
  isLate = false;

  /** Milliseconds until a video or a sign-in comes. */
  get delay(): number {
    return this.isLate ? lateness * 1000 : 0;
  }
}
