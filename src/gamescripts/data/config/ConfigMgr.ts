import { AssetMgr } from '#cfw/AssetMgr';
import { Logger } from '#cfw/Logger';
import { type Bundle, clock, JsonAsset } from '#engine';
import { GameMacro } from '#game/definitions/GameMacro';
import { CfgBundles } from '#globals/CfgBundles';
import { type ConfigTables, keyedTables, wholeDocuments } from './configTables';
import { SyncProductInfo } from './SyncProductInfo';

/** How often a document is asked for, and the milliseconds in between: the line may be gone for a moment. */
const mostTries = 3;
const pause = 1000;

type TableRow = Record<string, number | string>;
type Row<Member extends keyof ConfigTables> = ConfigTables[Member][keyof ConfigTables[Member]];

/** The members, which stay empty until the tables have come. */
const Tables = class {
  constructor() {
    for (const [member] of Object.values(keyedTables)) Object.assign(this, { [member]: {} });
  }
} as new () => ConfigTables;

/** The game's tables: rows by their key, each table in a member of its own. Nobody changes them. */
export class ConfigMgr extends Tables {
  static _ins: ConfigMgr | undefined;

  static get i(): ConfigMgr {
    ConfigMgr._ins ??= new ConfigMgr();
    return ConfigMgr._ins;
  }

  private progress: ((share: number) => void) | undefined;
  private complete: (() => void) | undefined;

  /** Hears the share of the tables that have come, and of the end. */
  setProgressListener(progress: (share: number) => void, complete: () => void): void {
    this.progress = progress;
    this.complete = complete;
  }

  /** Reads every document of the bundle. One that can't be read leaves its member empty and holds nobody up. */
  loadConfig(): void {
    const { bundleName } = CfgBundles.BF_Configs;
    const bundle = AssetMgr.instance.bundleObject(bundleName)!.bundle!;
    const names = bundle.paths();
    let answered = 0;
    const count = (): void => {
      answered += 1;
      this.progress?.(answered / names.length);
      if (answered < names.length) return;
      Logger.d('配置文件加载结束', this);
      clock.later(1, () => AssetMgr.instance.removeBundle(bundleName, true));
      this.complete?.();
    };
    for (const name of names) this.load(bundle, name, count);
  }

  private load(bundle: Bundle, name: string, done: () => void, tries = 1): void {
    bundle.load(name, JsonAsset, (error, asset) => {
      if (asset?.json) this.keep(name, asset.json);
      else if (tries < mostTries) {
        clock.later(pause, () => this.load(bundle, name, done, tries + 1));
        return;
      } else Logger.e('配置文件加载失败', name, error);
      done();
    });
  }

  private keep(name: string, document: object): void {
    const whole = wholeDocuments[name as keyof typeof wholeDocuments];
    // The facilities may be spread over several tables.
    const table = keyedTables[name.replace(/^facility_\d+$/, 'facility_0') as keyof typeof keyedTables];
    const rows = (document as { Items?: TableRow[] }).Items;
    if (whole || (table && !rows)) Object.assign(this, { [whole ?? table[0]]: document });
    else if (table && rows) this.index(rows, table[0], table[1]);
  }

  /** Of rows with the same key the last one stays. */
  private index(rows: TableRow[], member: keyof ConfigTables, key: string): void {
    const known = this[member] as Record<number | string, TableRow>;
    for (const row of rows) known[row[key]!] = row;
  }

  // Look-ups

  getGrid(gridId: number): Row<'grid'> | undefined {
    return this.grid[gridId];
  }
  /** The plots of a land. */
  getBlock(block: number): Row<'grid'>[] {
    return Object.values(this.grid).filter((plot) => plot.block === block);
  }
  getGuideItem(step: number): Row<'guide'> | undefined {
    return this.guide[step];
  }
  getSeed(seedId: number): Row<'seed'> | undefined {
    return this.seed[seedId];
  }
  getProductItem(id: number): Row<'item'> | undefined {
    return this.item[id];
  }
  getProduct1(productId: number): Row<'product1'> | undefined {
    return this.product1[productId];
  }
  getProduct2(productId: number): Row<'product2'> | undefined {
    return this.product2[productId];
  }
  getPackageItem(id: number): Row<'package'> | undefined {
    return this.package[id];
  }
  getAct_excItem(itemId: number): Row<'activity_exc'> | undefined {
    return this.activity_exc[itemId];
  }

  /** The item's picture. */
  getProductItemImg(id: number): string {
    return this.item[id]?.icon_0 ?? '';
  }

  /** The key of the item's name. */
  getProductItemName(id: number): string {
    return this.item[id]?.name ?? '';
  }

  /** What grows from a seed. */
  getSeedProductList(seedId: number): number[] {
    const { product_1, product_2, product_3 } = this.seed[seedId]!;
    return [product_1, product_2, product_3].filter(Boolean);
  }

  /** What the workshop needs for a product. */
  getProdcut2SyncInfo(productId: number): SyncProductInfo {
    const recipe = this.product2[productId]!;
    const needed = new SyncProductInfo();
    needed.add(recipe.product_1, recipe.value_1);
    needed.add(recipe.product_2, recipe.value_2);
    needed.add(recipe.product_3, recipe.value_3);
    return needed;
  }

  /** Whether the workshop takes the product. */
  isSeedProductCanWork(id: number): boolean {
    return this.package[id]?.mType === GameMacro.MType_Seed.CanWork;
  }

  get merge2Info(): ConfigTables['merge2'] {
    return this.merge2;
  }

  getFacilityBuffInfo(id: number): Partial<Row<'facilityBuff'>> {
    return this.facilityBuff[id] ?? {};
  }

  // Staff of any job are found alike

  getStaffInfo(id: number): Partial<Row<'staff'>> {
    return this.staff[id] ?? {};
  }
  getStaffCookInfo(id: number): Partial<Row<'staff'>> {
    return this.getStaffInfo(id);
  }
  getStaffWaiterInfo(id: number): Partial<Row<'staff'>> {
    return this.getStaffInfo(id);
  }
  getStaffDoorWaiterInfo(id: number): Partial<Row<'staff'>> {
    return this.getStaffInfo(id);
  }
  getStaffCleanWaiterInfo(id: number): Partial<Row<'staff'>> {
    return this.getStaffInfo(id);
  }
  getStarffFarm(id: number): Partial<Row<'staff'>> {
    return this.getStaffInfo(id);
  }
  getStaffProcess(id: number): Partial<Row<'staff'>> {
    return this.getStaffInfo(id);
  }
}
