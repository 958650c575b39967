/*
 * Lists shortcuts to the places where more stars can be earned. `ways` holds each shortcut's text
 * key, its condition and its action; `setInfo` draws a row for those that are open now, and a
 * click on a row runs the action through `leaveFor`. Conditions are asked only in `setInfo`, so a
 * way that opens later needs another call to appear.
 */
import { BaseNode } from '#cfw/BaseNode';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { QuickMove } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { toFarmPoint } from '#game/interface/navigation/travel';
import { Strip } from '#kit';
import { leaveFor } from './leaveFor';

/**
 * A function, so the manager is fetched at the click and not while the module loads.
 */
const screens = () => NodeMgr.instance.firstMutex;

/** What makes the sign shine brighter. Each way opens with the tutorial. */
const ways: readonly { name: string; isOpen: () => boolean; go: () => void }[] = [
  { name: 'improveDinerStar_1', isOpen: () => gd.guide.buttons.isTopKR(), go: () => screens().showGuest() },
  {
    name: 'improveDinerStar_2',
    isOpen: () => gd.guide.buttons.isBottomSS(),
    go: () => screens().showEqipment(),
  },
  {
    name: 'improveDinerStar_3',
    isOpen: () => gd.guide.buttons.isBottomStaff(),
    go: () => screens().showStaffUI(),
  },
  {
    name: 'improveDinerStar_4',
    isOpen: () => gd.guide.buttons.isBottomQuickMove(),
    go: () => toFarmPoint(QuickMove.field),
  },
  {
    name: 'improveDinerStar_5',
    isOpen: () => gd.guide.buttons.isBottomMenu(),
    go: () => screens().showMenu(),
  },
  { name: 'improveDinerStar_6', isOpen: () => gd.guide.buttons.isTopZZ(), go: () => screens().showSeed() },
  {
    name: 'improveDinerStar_7',
    isOpen: () => gd.guide.buttons.isBottomDecorate(),
    go: () => screens().showDecorate(),
  },
];

/** Short ways to more stars. */
export class PbAddStarts extends BaseNode {
  @part() node_item!: Node;

  private readonly rows = new Strip(() => this.node_item);

  setInfo(): void {
    const open = ways.filter(({ isOpen }) => isOpen());
    this.rows.fill(open, (row, way) => {
      row.child('lab_name')!.get(Label)!.text = i18nMgr.getCfgTxt(way.name);
      // The index counts in `ways`, not among the open rows. If only the third and fifth were
      // open, the second row would carry '4', and `clickJump` would still find the right one.
      this.registButtonClick(row.child('btn_go')!, 'clickJump', String(ways.indexOf(way)));
    });
  }

  clickJump(_touch: unknown, index: string): void {
    leaveFor(ways[Number(index)]!.go);
  }
}
