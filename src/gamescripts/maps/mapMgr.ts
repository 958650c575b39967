/** The grids of the two maps. */
export class mapMgr {
  static _inst: mapMgr | undefined;

  static get inst(): mapMgr {
    mapMgr._inst ??= new mapMgr();
    return mapMgr._inst;
  }

  initMap(): void {}
}
