/*
 * Draws one recipe of the player's list and lets the player pick it. A click means one of two
 * things: a recipe that isn't worked out is announced for research, a worked out one is chosen for
 * exchange. Cells with data listen to both announcements and redraw their own marks, so a cell
 * that loses its mark is updated as well as the one that gains it.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { tellScreens } from '#game/data/tellScreens';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { NodeMgr } from '#game/interface/NodeMgr';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { GradeSign } from './GradeSign';
import { recipeLook } from './recipeLook';

const { SelectResearchMenu, SelectExchangeMenus } = eEventMapBag;

/** An incomplete recipe that the player has. */
export class PbResMenuItem extends CTableViewCell<number> {
  @part(Label) lab_num!: Label;
  @part(Label) lab_name!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;
  @part() img_select!: Node;
  @part(GradeSign) level_sp!: GradeSign;

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => {
      // A cell that hasn't been filled has no id to compare, so it ignores the news.
      if (this.curData && (code === SelectResearchMenu || code === SelectExchangeMenus)) this.freshMark();
    });
  }

  override reload(_index: number, id: number): void {
    const { name, picture, level } = recipeLook(id);
    this.lab_name.text = name;
    this.lab_num.text = `x${gd.bag.research.researchMenusMap[id]?.num ?? 0}`;
    this.img_icon.freshRes(picture);
    this.level_sp.show(level);
    this.freshMark();
  }

  /**
   * The mark has two sources: the list of recipes chosen for exchange, which can hold several, or
   * the single recipe on the laboratory's table.
   */
  private freshMark(): void {
    const id = this.curData!;
    this.img_select.active = gd.bag.research.isWorkedOut(id)
      ? gd.bag.research.isSelectExchangeMenu(id)
      : gd.bag.research.selectResearchMenuId === id;
  }

  /** Takes it to the laboratory; one that is worked out is chosen for exchange. */
  onClick(): void {
    GameAudioMgr.playClick();
    const id = this.curData!;
    if (gd.bag.research.isWorkedOut(id)) {
      // The choice is stored before the news goes out, because the listeners read it from the bag.
      gd.bag.research.setSelectExchangeMenus(id);
      tellScreens(SelectExchangeMenus);
    } else {
      // Here the id travels with the news instead: `UIResearch` hears it and stores it as the
      // recipe on the table.
      tellScreens(SelectResearchMenu, { info: id });
      NodeMgr.instance.secondMutex.showItemView(id, this.toCenterVec(this.node));
    }
  }
}
