import { Label, type Node, parts } from '#engine';
import { gd } from '#game/data/DataDrive';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { mapModelType } from '#game/definitions/farmDefine';
import { NodeMgr } from '../../NodeMgr';
import { toFarmPoint, toRoomPoint } from '../../navigation/travel';
import { PublicTool } from '../../PublicTool';
import { BaseTipNode } from '../BaseTipNode';
import { places } from './places';

/** The mill: its way is free even while the camera moves. */
const workshop = 4;

/** Brings the player to places of both maps. */
export class UIQuickMove extends BaseTipNode {
  @parts() place!: Node[];
  /** How many blocks of the farm's areas are unlocked. */
  @parts(Label) blocks!: Label[];

  override initialize(): void {
    super.initialize();
    this.setSplashClick('clickBlank');
  }

  override onEnable(): void {
    super.onEnable();
    places.forEach(({ isOpen }, index) => {
      this.place[index]!.active = isOpen?.() ?? true;
    });
    this.blocks.forEach((label, index) => {
      const area = gd.map.outDoor.getLandArea(index + 1);
      label.text = area ? `${area.unlockBlockCount}/${area.allblockCount}` : '';
    });
    gd.syslocal.setLocalNum();
    tellScreens(eEventMapBag.FreshQuickMoveBtnRed);
  }

  onClickJump(_touch: unknown, custom: string): void {
    const { point, map, game } = places[Number(custom)]!;
    if (NodeMgr.instance.cameraMgr?.tweenMoving && point !== workshop) return;
    this.audioClick();
    this.playHide();
    if (game) PublicTool.inst.JumpTo(game);
    else if (map === mapModelType.farm) toFarmPoint(point);
    else toRoomPoint(point);
  }
}
