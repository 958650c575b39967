import { BaseNode } from '#cfw/BaseNode';
import { CTableView } from '#cfw/CTableView';
import { type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { MapTool } from '#game/definitions/MapTool';

/** What the star level of now has opened so far. */
export class PbLevelContent extends BaseNode {
  @part(CTableView) tableView!: CTableView;
  /** Everything is open. */
  @part() content_max!: Node;
  /** What the level opens takes more stars. */
  @part() content_later!: Node;
  /** The level opens no feature. */
  @part() content_none!: Node;

  setInfo(): void {
    const level = gd.player.levels.getLevel();
    const isLast = gd.player.levels.isLevelMax(level);
    const features = isLast ? [] : this.featuresOf(level);
    const open = features.filter((id) => gd.config.LevelMoudle[id]!.star <= gd.player.stars);
    this.content_max.active = isLast;
    this.content_later.active = features.length > 0 && open.length === 0;
    this.content_none.active = !isLast && features.length === 0;
    this.tableView.setLimitCol(3);
    this.tableView.setCellData(open);
  }

  /** Those that this build has. */
  private featuresOf(level: number): number[] {
    const features = MapTool.getSingleArr(gd.config.kobuLevel[level]!.func) ?? [];
    return features.filter((id) => {
      const feature = gd.config.LevelMoudle[id];
      return !!feature && GameMacro.isShowDailyTask(feature.versionControl);
    });
  }
}
