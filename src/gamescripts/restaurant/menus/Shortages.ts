import { ModelPart } from '#game/data/ModelPart';
import { eEventMap } from '#game/definitions/eEventMap';
import type { Ingredients } from '#game/restaurant/room/Ingredients';
import type { BuffetMenuMgr } from './BuffetMenuMgr';

/** Menus that lack ingredients. They stay marked until those are there, or the player has looked. */
export class Shortages extends ModelPart {
  /** Menus whose shortage the player hasn't seen yet. */
  readonly menuLackHintMap = new Map<number, boolean>();

  constructor(
    private readonly ingredients: Ingredients,
    private readonly buffetMenus: BuffetMenuMgr,
  ) {
    super();
  }

  /** A guest was turned away, or wasn't: `full` says whether the ingredients were there. */
  dealNoMetari(id: number, { full }: { full: boolean }): void {
    if (!full) this.menuLackHintMap.set(id, true);
    this.emitCenterEvent(eEventMap.menuLackMetariRedPoint);
  }

  /** The player has looked at the menu. */
  checkMenu(id: number): void {
    this.menuLackHintMap.delete(id);
    this.emitCenterEvent(eEventMap.menuLackMetariRedPoint);
  }

  /** In each second. */
  checkNoMetariMap(): void {
    const buffet = this.buffetMenus.getBuffetCookList();
    const before = buffet.map((id) => this.isLacking(id));
    const restocked = [...this.menuLackHintMap.keys()].filter((id) => this.hasIngredients(id));
    for (const id of restocked) this.menuLackHintMap.delete(id);
    if (restocked.length > 0) this.emitCenterEvent(eEventMap.menuLackMetariRedPoint);
    for (const id of buffet) if (!this.hasIngredients(id)) this.menuLackHintMap.set(id, true);
    if (buffet.some((id, index) => this.isLacking(id) !== before[index])) {
      this.emitCenterEvent(eEventMap.BuffetMenuLackMetar);
    }
  }

  private isLacking(id: number): boolean {
    return this.menuLackHintMap.get(id) ?? false;
  }

  private hasIngredients(id: number): boolean {
    return this.ingredients.checkOrderMenProduct(id).full;
  }

  haveNoMeraiRedPoint(): boolean {
    return this.menuLackHintMap.size > 0;
  }

  checkAllBuffetLackMerai(): boolean {
    return this.buffetMenus.getBuffetCookList().some((id) => this.isLacking(id));
  }
}
