import { BaseNode } from '#cfw/BaseNode';
import { colorFromHex, Label, part, Sprite } from '#engine';
import { farmMapGridType } from '#game/definitions/farmDefine';
import type { Grid } from '#game/maps/grid/Grid';

const { buildTake, noWalk, shelter } = farmMapGridType;

const colors = {
  null: colorFromHex('#F5FF02'),
  red: colorFromHex('#FF0000'),
  blue: colorFromHex('#3F02FF'),
  yellow: colorFromHex('#FFEE2E'),
};

/** One cell of a map, for developers. */
export class GridUI extends BaseNode {
  @part(Sprite) colorRect!: Sprite;
  @part(Label) lblShow!: Label;

  grid!: Grid;

  /** As large as the cell, where it lies, in the colour of what it is. */
  showGrid(grid: Grid, width: number, height: number): void {
    this.grid = grid;
    this.colorRect.node.resize(width * 0.7, height * 0.7);
    this.node.position = grid.getPosition();
    if (grid.checkType(shelter)) this.setColor('blue');
    else if (grid.checkType(buildTake) || grid.checkType(noWalk)) this.setColor('red');
  }

  setColor(name: keyof typeof colors = 'blue'): void {
    this.colorRect.tint = colors[name];
    this.lblShow.text = `${this.grid.rowNum}-${this.grid.colNum}`;
  }
}
