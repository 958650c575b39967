/*
 * Lays a drawn cell over each grid near the camera and colours those that lie on a way. Three
 * events start the work: one draws or removes the cells, one turns the choosing by taps on or off,
 * and one shows the way between the map manager's own debug start and end. They share the table
 * from grid to drawn cell, so a way is seen only where cells were drawn before.
 */
import { BaseNode } from '#cfw/BaseNode';
import type { Touch } from '#engine';
import { gd } from '#game/data/DataDrive';
import { farmEditorDefine } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import type { Grid } from '#game/maps/grid/Grid';
import { GridUI } from './GridUI';
import { gridUI } from './grids.prefab';

/** Draws the cells of the map over it, and ways between two of them. It sleeps until a developer tells its events. */
export class MapEditCom extends BaseNode {
  private readonly cells = new Map<Grid, GridUI>();
  private takesPoints = false;
  private from: Grid | undefined;
  private to: Grid | undefined;

  override onEnable(): void {
    super.onEnable();
    this.hear('debugShowMapGrids', () => this.switchGrids());
    this.hear('switchPointModel', () => this.switchPointModel());
    this.hear('showDebugPathByGirds', () => {
      const { debugStart, debugEnd } = gd.mapmgr!;
      this.showWay(debugStart, debugEnd);
    });
  }

  /** Draws the cells, or takes them away. */
  private switchGrids(): void {
    // The table doubles as the switch: empty means that nothing is drawn.
    if (this.cells.size === 0) {
      this.createTestGrids();
      return;
    }
    for (const { node } of this.cells.values()) node.destroy();
    this.cells.clear();
  }

  /** Those around the camera: there are thousands. */
  createTestGrids(): void {
    const { gridWidth, gridHeight, cameraShowArea } = farmEditorDefine;
    const { cameraVec } = NodeMgr.instance.cameraMgr!;
    const [width, height] = cameraShowArea;
    for (const grid of gd.mapmgr!.getGridsByType(gd.mapmgr!.mapType).flat()) {
      const { x, y } = grid.getPosition();
      // Half the area lies on each side of the camera. Both points count in unscaled map points,
      // so the zoom doesn't matter here.
      const isNear = Math.abs(x - cameraVec.x) < width / 2 && Math.abs(y - cameraVec.y) < height / 2;
      // A grid that has its cell already is skipped, so a second call adds only the cells that are
      // missing.
      if (!isNear || this.cells.has(grid)) continue;
      const cell = gridUI.create().get(GridUI)!;
      this.node.append(cell.node);
      cell.showGrid(grid, gridWidth, gridHeight);
      this.cells.set(grid, cell);
    }
  }

  /** Shows the cells, or hides them. */
  onclickChangeDebugShowModel(): void {
    for (const { node } of this.cells.values()) node.active = !node.active;
  }

  /** From now on taps choose where a way begins and ends; or no more. */
  switchPointModel(): void {
    this.takesPoints = !this.takesPoints;
    const map = this.node.parent!;
    if (this.takesPoints) map.on('touch-end', this.choose, this);
    else map.off('touch-end', this.choose, this);
  }

  /**
   * The first tap sets the start, the second sets the end and shows the way, and the third only
   * forgets both. A tap outside the grids changes nothing.
   */
  private choose({ position }: Touch): void {
    const { mapType } = gd.mapmgr!;
    // The touch counts in the view, so it goes through the camera to the world and then into this
    // node's own points, which the grid lookup takes.
    const point = this.node.toLocal(NodeMgr.instance.cameraMgr!.camera.toWorld(position));
    const grid = gd.mapmgr!.getGridByItemPos(point, mapType);
    if (!grid) return;
    if (this.from && this.to) {
      this.cells.get(this.from)?.setColor('null');
      this.cells.get(this.to)?.setColor('null');
      this.from = undefined;
      this.to = undefined;
      return;
    }
    this.cells.get(grid)?.setColor('yellow');
    if (!this.from) this.from = grid;
    else {
      this.to = grid;
      this.showWay(this.from, grid);
    }
  }

  private showWay(start: Grid | undefined, end: Grid | undefined): void {
    for (const grid of gd.mapmgr!.getPath(start, end, gd.mapmgr!.mapType)) {
      this.cells.get(grid)?.setColor('yellow');
    }
  }
}
