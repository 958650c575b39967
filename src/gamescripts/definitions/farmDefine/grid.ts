import { mapModelType } from './maps';
import { debugData } from './tuning';

/** The isometric grid under both maps, and the drawing order that follows from it. */
export const farmEditorDefine = {
  /** A cell's size in pixels: that of the map that is open, written by the map manager at each change. */
  gridWidth: 60,
  gridHeight: 60,

  roomMapWidth: 100,
  roomMapHeight: 100,
  farmMapWidth: 100,
  farmMapHeight: 100,

  /** Steps of drawing order per grid row. */
  zFactor: 3,
  /** The drawing order that puts a node in front of all others. */
  maxzx: 100000,

  /** Rows and columns of each map; the map manager sets them when a map starts. */
  roomRowNum: 100,
  roomColNum: 100,
  farmRowNum: 100,
  farmColNum: 100,

  /** Width and height of the area around the camera in which map items are shown. */
  cameraShowArea: [1000, 1800] as const,

  /** A map's width in pixels. */
  mapWidth(map: mapModelType): number {
    return sizes[map]?.width;
  },
  mapHeight(map: mapModelType): number {
    return sizes[map]?.height;
  },

  rowNum(map: mapModelType): number {
    return map === mapModelType.farm ? this.farmRowNum : this.roomRowNum;
  },
  colNum(map: mapModelType): number {
    return map === mapModelType.farm ? this.farmColNum : this.roomColNum;
  },
  setRowNum(map: mapModelType, count: number): void {
    if (map === mapModelType.farm) this.farmRowNum = count;
    else this.roomRowNum = count;
  },
  setColNum(map: mapModelType, count: number): void {
    if (map === mapModelType.farm) this.farmColNum = count;
    else this.roomColNum = count;
  },

  maxZindex(map: mapModelType): number {
    return this.getZindexByY(this.mapHeight(map));
  },
  getAnchorYindex(_map: mapModelType, index: number): number {
    return Math.floor((index * this.gridHeight) / this.zFactor);
  },
  getZindexByY(y: number): number {
    return Math.floor((this.zFactor * y) / this.gridHeight);
  },
};

const sizes = {
  [mapModelType.farm]: { width: debugData.farmMapWidth, height: debugData.farmMapHeight },
  [mapModelType.room]: { width: debugData.roomMapWidth, height: debugData.roomMapHeight },
};
