import { prop } from '#engine';
import { BuildItemUI } from './BuildItemUI';

/** A part of the scene that shows how far a facility is. */
export abstract class ScenePartUI extends BuildItemUI {
  /** The facility's position. */
  @prop positionShowId = 0;

  /** Something has changed at a position, or anywhere. */
  freshShowByMainDataChange(pid?: number): void {
    if (pid === undefined || pid === this.positionShowId) this.redraw();
  }

  protected abstract redraw(): void;
}
