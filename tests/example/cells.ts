/*
 * Fills the two kinds of cells in the nested lists and declares the event that leads from a dish
 * to the window. A course passes its dishes on to its inner list, whose cells show one dish each.
 * Tapping a dish emits its data, so the cells needn't know who listens.
 */
import { CTableView_Inner } from '#cfw/CTableView_Inner';
import type { CTableView_Out } from '#cfw/CTableView_Out';
import { CTableViewCell } from '#cfw/CTableViewCell';
import { Label, part, Sprite } from '#engine';
import type { Course, Dish } from './courses';

/** Raised with the dish. */
export const dishTasted = 'DishTasted';

/**
 * Ties the event's name to its payload, so that the compiler checks sender and listener alike.
 */
declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    [dishTasted]: Dish;
  }
}

export class PbDish extends CTableViewCell<Dish> {
  @part(Label) lab_dish!: Label;
  @part(Sprite) img_dish!: Sprite;

  override reload(_index: number, dish: Dish): void {
    this.lab_dish.text = dish.name;
    this.img_dish.source = `restaurant/icon/${dish.picture}`;
  }

  onTaste(): void {
    this.emitCenterEvent(dishTasted, this.curData!);
  }
}

/** A row of dishes that scrolls by itself. */
export class PbCourse extends CTableViewCell<Course> {
  /**
   * Narrows the inherited field's type only; with declare no field is emitted that could overwrite
   * it.
   */
  declare tbview: CTableView_Out;
  @part(Label) lab_course!: Label;
  @part(CTableView_Inner) dishList!: CTableView_Inner;

  override reload(_index: number, { name, dishes }: Course): void {
    this.lab_course.text = name;
    this.dishList.setOutView(this.tbview);
    // A single row, so the dishes run sideways.
    this.dishList.setLimitRow(1);
    this.dishList.setCellData(dishes);
  }
}
