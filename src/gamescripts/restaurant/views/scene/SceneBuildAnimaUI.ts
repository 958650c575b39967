import { type Node, part, prop } from '#engine';
import { AniPlayName } from '#game/definitions/farmDefine';
import { animateOn } from '#game/maps/views/mapFigures';
import { BuildItemUI } from '#game/restaurant/views/BuildItemUI';

/** Something that always moves, and does nothing else. */
export class SceneBuildAnimaUI extends BuildItemUI {
  @part() aniNode!: Node;
  /** The path of its figure. */
  @prop figure = '';

  override initialize(): void {
    super.initialize();
    animateOn(this.aniNode).setSpinePath(this.figure, AniPlayName.mapEftAniName);
  }
}
