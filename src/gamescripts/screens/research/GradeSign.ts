/*
 * Shows a recipe's grade as a letter on a coloured tag, and describes the node that carries both.
 * `gradeSign` supplies the tag pictures, and `show` picks one of them by the grade's position in
 * `eResearchLevel`.
 */
import {
  Component,
  has,
  Label,
  type NodeDescription,
  type Picture,
  type Placement,
  part,
  prop,
  Sprite,
} from '#engine';
import { eResearchLevel } from '#game/definitions/eMatrialState';
import { frames, label, stretched } from '#kit';

const grades = Object.values(eResearchLevel) as string[];

/** The grade of a recipe: S, A or B. */
export class GradeSign extends Component {
  /**
   * Runs parallel to `grades`: the picture at index n belongs to the value at index n, so the list
   * given in `gradeSign` must keep that order.
   */
  @prop leve_frames: Picture[] = [];
  @part(Label) letter!: Label;

  show(level: string): void {
    this.node.need(Sprite).picture = this.leve_frames[grades.indexOf(level)]!;
    this.letter.text = level;
  }
}

export const gradeSign = (name: string, place: Placement = {}): NodeDescription =>
  stretched(
    name,
    'theme/tag',
    { size: [50, 42], ...place },
    has(GradeSign, { leve_frames: frames('theme/tag_yellow', 'theme/tag', 'theme/tag_green') }),
    label('letter', { y: 2, style: 'count', fontSize: 24 }),
  );
