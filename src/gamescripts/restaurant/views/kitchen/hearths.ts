/** Where cooks and kitchen hands work. What is in use boils, fries and splashes. */
import { type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { AniPlayName } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { AtlasMgr } from '#game/interface/AtlasMgr';
import { animateOn } from '#game/maps/views/mapFigures';
import type { PbAnimateRole } from '#game/maps/views/PbAnimateRole';
import { FacilityUI } from '#game/restaurant/views/FacilityUI';

const figurePrefix = 'spine/';

export class HearthUI extends FacilityUI {
  /** Where its figure stands. */
  @part() spineNode!: Node;

  private figure: PbAnimateRole | undefined;

  override freshActive(): void {
    super.freshActive();
    const { shownFigure: name } = this;
    this.showPlant.node.active = !name;
    if (name) {
      this.figure ??= animateOn(this.spineNode);
      this.figure.setSpinePath(GameMacro.resSpineUrl(name), this.clip);
    } else {
      AtlasMgr.instance.putAnimateRole(this.figure);
      this.figure = undefined;
    }
  }

  protected override freshPicture(): void {
    if (!this.shownFigure) super.freshPicture();
  }

  private get shownFigure(): string | undefined {
    return this.cave.checkCanUse() ? this.figureName : undefined;
  }

  protected get clip(): string {
    return AniPlayName.hearthPlay;
  }

  /** The figure that shows the hearth; without one it is a picture. */
  protected get figureName(): string | undefined {
    return this.picture;
  }
}

/** Where vegetables are washed and cut, and the dishes done. */
export class HearthOtherUI extends HearthUI {
  protected override get clip(): string {
    return AniPlayName.facilityWork;
  }

  protected override get figureName(): string | undefined {
    const { look } = this;
    return look?.startsWith(figurePrefix) ? look.slice(figurePrefix.length) : undefined;
  }

  protected get look(): string | undefined {
    return gd.config.facility_desk[this.cave.showId]?.image_1;
  }
}

export class HearthTeaUI extends HearthOtherUI {
  protected override get look(): string | undefined {
    return gd.config.facility_desk[this.cave.showId]?.image_2;
  }
}
