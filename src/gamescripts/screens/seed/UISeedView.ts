/*
 * Shows one seed and lets the player upgrade it. setInfo stores the seed id, which the other
 * methods read, and refrashUI draws everything from gd, leaving the two tracks to their
 * SeedTrackRow parts. An upgrade is checked here for stars and means and then sent as a request;
 * the new level appears when the bag reports FreshSeedUpgrade. The buttons that lead to another
 * place first close this window and the catalogue through leave.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part, Sprite } from '#engine';
import { Upgrade } from '#game/data/bag/BagSeeds';
import { type SeedTrack, seedLevel } from '#game/data/bag/seedLevels';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { ePropId } from '#game/definitions/eCurrencyId';
import { eJumpType } from '#game/definitions/eJumpType';
import { menuGetType } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { MapTool } from '#game/definitions/MapTool';
import { itemName, itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { lack } from '#game/screens/shared/lack';
import { SeedTrackRow } from './SeedTrackRow';

/** Where the kinds of seeds grow, by seed type. */
const places: Readonly<Record<number, string>> = {
  2: 'icons_new/feature_field',
  3: 'icons_new/feature_vines',
  4: 'icons_new/feature_orchard',
  5: 'icons_new/feature_orchard',
  6: 'icons_new/feature_pond',
  7: 'icons_new/feature_pasture',
  8: 'icons_new/feature_vines',
};

/**
 * Ties each track to the kind of upgrade that the request names, in line with the means that
 * clickUpProduct and clickUpTime check.
 */
const upgrades = { tLevel_: Upgrade.sunshine, pLevel_: Upgrade.water } as const;

/** One seed: what it yields, how fast it grows, and how it gets better. */
export class UISeedView extends BaseTipNode {
  @part(Label) lab_name!: Label;
  @part(Label) lab_des!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;
  @part() node_plant!: Node;
  @part(Sprite) icon_plant!: Sprite;
  @part(Label) lab_plant!: Label;
  @part(Label) lab_grow!: Label;
  @part() node_con!: Node;
  @part(Label) lab_star!: Label;
  @part(Label) lab_ty_num!: Label;
  @part(Label) lab_lz_num!: Label;
  @part(SeedTrackRow) yields!: SeedTrackRow;
  @part(SeedTrackRow) time!: SeedTrackRow;
  /** Ways to win it. */
  @part() node_get!: Node;
  @part() node_kobu!: Node;
  @part() node_tv!: Node;

  /**
   * Stands at 0 until setInfo is called, which has to come before any drawing, since the config
   * lookups expect a real seed.
   */
  private seedId = 0;

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => {
      // An upgrade changes levels, costs and stocks, so everything is drawn again. A mere change
      // in the bag touches just the two stocks.
      if (code === eEventMapBag.FreshSeedUpgrade) this.refrashUI();
      else if (code === eEventMapBag.FreshBagMax) this.freshMeans();
    });
  }

  override setInfo(seedId: number): void {
    this.seedId = seedId;
    this.refrashUI();
  }

  private refrashUI(): void {
    const { seedId } = this;
    const { unlockStar } = gd.config.getSeed(seedId)!;
    this.lab_name.text = itemName(seedId);
    this.lab_des.text = i18nMgr.getCfgTxt(gd.config.getProductItem(seedId)!.desc);
    this.img_icon.freshRes(itemPicture(seedId));
    // A seed that takes no stars hides the whole row instead of showing 0.
    this.node_con.active = unlockStar > 0;
    this.lab_star.text = String(unlockStar);
    this.freshMeans();
    this.yields.draw(seedId);
    this.time.draw(seedId);
    this.drawPlace();
    this.drawWays();
  }

  private freshMeans(): void {
    this.lab_ty_num.text = String(gd.bag.propSunCount);
    this.lab_lz_num.text = String(gd.bag.propWaterCount);
  }

  private drawPlace(): void {
    const { SeedType, isSeedMove, seedPlantType } = GameMacro;
    const seedType = gd.config.getSeed(this.seedId)!.seedType as GameMacro.SeedType;
    // The row is hidden for the common type and for types that seedPlantType does not list. Its
    // texts are set all the same, which does no harm while it is hidden.
    this.node_plant.active = seedType !== SeedType.Common && seedType in seedPlantType;
    this.icon_plant.source = places[seedType] ?? '';
    this.lab_plant.text = i18nMgr.getCfgTxt(`seedType_${seedType}`);
    this.lab_grow.text = i18nMgr.getCfgTxt(isSeedMove(seedType) ? 'seedui_006' : 'seedui_007');
  }

  private drawWays(): void {
    const { getType } = gd.config.getSeed(this.seedId)!;
    const ways = MapTool.getSingleArr(gd.config.getProductItem(this.seedId)!.get) ?? [];
    // The ways are for seeds that are still to be won: an owned seed or one of the normal kind
    // hides them both, whatever the next two lines decide.
    this.node_get.active = !gd.bag.getItemVOById(this.seedId) && getType !== menuGetType.normal;
    this.node_kobu.active = ways.includes(menuGetType.lottery);
    // The television needs more than its entry in the config: the activity has to support it as
    // well.
    this.node_tv.active = ways.includes(menuGetType.kobuTv) && gd.activity.isSuportVedioLottery;
  }

  // Getting better

  clickUpProduct(): void {
    this.upgrade('pLevel_', 'systips_008', ePropId.water);
  }

  clickUpTime(): void {
    this.upgrade('tLevel_', 'systips_009', ePropId.sunshine);
  }

  /**
   * Both tracks come through here, and the first obstacle found decides the answer. Stars come
   * before the cost, so a player who lacks both hears about the stars only.
   */
  private upgrade(track: SeedTrack, shortage: string, means: ePropId): void {
    const data = gd.bag.getItemVOById(this.seedId)?.data;
    const level = track === 'pLevel_' ? data?.pLv : data?.tLv;
    // Without the seed in the bag there is no level, and at the top there is no next one; either
    // way the tap does nothing. An owned seed at level 0 asks for the terms of level 1.
    const next = level === undefined ? undefined : seedLevel(this.seedId, track, level + 1);
    if (!next) return;
    if (next.stars > gd.player.stars) PublicTool.showGameToast('systips_005', false, true);
    else if (next.cost > gd.bag.getItemNum(means)) lack(shortage, means);
    else gd.bag.seeds.sendUpgradeSeed(this.seedId, upgrades[track]);
  }

  // Elsewhere

  clickWater(): void {
    NodeMgr.instance.secondMutex.showBagItem(ePropId.water);
  }

  clickSun(): void {
    NodeMgr.instance.secondMutex.showBagItem(ePropId.sunshine);
  }

  clickAddProp(): void {
    this.leave();
    NodeMgr.instance.firstMutex.showSevenSign();
  }

  /** To where it grows. */
  clickGoPlant(): void {
    // Leaving does not clear seedId, so the target can still be looked up afterwards.
    this.leave();
    Navigation.inst.JumpTo(gd.config.getSeed(this.seedId)!.go);
  }

  clickJump(_touch: unknown, way: string): void {
    this.leave();
    Navigation.inst.JumpTo(Number(way) === menuGetType.lottery ? eJumpType.MapDraw : eJumpType.MapKobuTV);
  }

  /**
   * The catalogue may lie beneath this window, so both are closed before the game goes elsewhere.
   */
  private leave(): void {
    this.playHide();
    NodeMgr.instance.firstMutex.hideSeed();
  }
}
