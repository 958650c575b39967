import { Component, Label, type Node, part, Sprite } from '#engine';
import { Strip } from '#kit';
import type { Course, Dish } from './courses';

export class PbDish extends Component {
  @part(Label) lab_dish!: Label;
  @part(Sprite) img_dish!: Sprite;
  taste: () => void = () => {};

  show(dish: Dish): void {
    this.lab_dish.text = dish.name;
    this.img_dish.source = `restaurant/icon/${dish.picture}`;
  }

  onTaste(): void {
    this.taste();
  }
}

/** A row of dishes that scrolls by itself. */
export class PbCourse extends Component {
  @part(Label) lab_course!: Label;
  @part() dish!: Node;
  #dishes = new Strip(() => this.dish);

  show({ name, dishes }: Course, taste: (dish: Dish) => void): void {
    this.lab_course.text = name;
    this.#dishes.fill(dishes, (node, dish) => {
      const cell = node.get(PbDish)!;
      cell.show(dish);
      cell.taste = () => taste(dish);
    });
  }
}
