/** The board of the match-3 game. */
export class LevelModel {
  readonly rows = 9;
  readonly columns = 7;
  readonly cellSize = 88;
  readonly scale = 1;
  score = 0;
  steps = 0;
}
