import type { Point } from '#engine';
import { PathDefine } from './PathDefine';
import { type MapGrids, PathfindingA } from './PathfindingA';
import { Coord, type Grid } from './PathStepData';

/** Lays a grid over a map, with rows downwards and columns to the right. */
export class PathMapSimulation {
  width = 0;
  height = 0;
  gridSize: number = PathDefine.AGridSize;
  row = 0;
  col = 0;
  /** How many rings of cells lie around the map. */
  overflow = 0;
  pathfinding = new PathfindingA();
  /** The middle of each cell. */
  m_vecs = new Map<string, Point>();

  setMapSize(width: number, height: number, overflow: number, gridSize = this.gridSize): void {
    this.width = width;
    this.height = height;
    this.gridSize = gridSize;
    this.overflow = Math.max(0, overflow);
    this.row = Math.ceil(height / gridSize) + this.overflow;
    this.col = Math.ceil(width / gridSize) + this.overflow;
  }

  /** Makes the cells; the origin is the map's upper left corner. */
  setOriginVec({ x, y }: Point = { x: 0, y: 0 }): void {
    for (let r = -this.overflow; r < this.row; r++) {
      for (let c = -this.overflow; c < this.col; c++) {
        const middle = { x: x + (c + 0.5) * this.gridSize, y: y - (r + 0.5) * this.gridSize };
        this.m_vecs.set(Coord.genkey({ r, c }), middle);
        this.pathfinding.setMapCoord({ r, c });
      }
    }
  }

  /** Says what the cells are. */
  freshData(grids: MapGrids): void {
    for (const { ltp, ...grid } of Object.values(grids)) this.pathfinding.setMapCoord(grid, ltp);
  }

  getMapVec(grid: Grid): Point | undefined {
    return this.m_vecs.get(Coord.genkey(grid));
  }

  getMapVecs(grids: readonly Grid[]): (Point | undefined)[] {
    return grids.map((grid) => this.getMapVec(grid));
  }
}
