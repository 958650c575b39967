/*
 * Fills a row of pictures from the comma-separated names that the config keeps for a source.
 */
import { BaseNode } from '#cfw/BaseNode';
import { PbResSprite } from '#cfw/PbResSprite';
import { type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { Strip } from '#kit';

/** What a source of resources yields, as a row of pictures. */
export class PbAddStartsItem extends BaseNode {
  @part() node_item!: Node;
  private readonly cells = new Strip(() => this.node_item);

  setInfo(sourceId: number): void {
    // Names "a,b" give two cells; a source without an entry gives an empty row.
    const pictures = gd.config.adsicon[sourceId]?.icon.split(',') ?? [];
    this.cells.fill(pictures, (cell, name) => {
      cell.child('icon')!.get(PbResSprite)!.freshRes(GameMacro.resIconUrl(name));
    });
  }
}
