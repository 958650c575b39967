import { BaseNode } from '#cfw/BaseNode';
import { Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { vipItemId } from '#game/definitions/farmDefine';
import { PlatCore } from '#platform/PlatCore';

const vipBadges: Readonly<Record<number, string>> = {
  [vipItemId.vip1]: 'icon_VIP',
  [vipItemId.vip2]: 'icon_VIP1',
  [vipItemId.vip3]: 'icon_VIP2',
  [vipItemId.vip4]: 'icon_VIP3',
};

/** The sign on a button that costs a video: VIPs see their badge there. */
export class AdBtnSprite extends BaseNode {
  /** Videos that can't be watched any more are grey. */
  freshBtn(isUsable: boolean): void {
    if (this.freshVip()) return;
    const isLabelled = PlatCore.instance.platform.ADBtnIconLabel();
    if (isLabelled) this.draw(isUsable ? 'icon_AD1' : 'icon_AD2');
    else this.draw(isUsable ? 'icon_bofang2' : 'icon_bofanghuise');
  }

  /** Shows the badge, if the player is VIP. */
  freshVip(): boolean {
    if (!gd.player.checkVip()) return false;
    this.draw(vipBadges[gd.bag.getVipItemId() ?? 0] ?? 'icon_AD1');
    return true;
  }

  private draw(name: string): void {
    this.node.need(Sprite).source = `gameres/ui_public:textures/${name}`;
  }

  override onDisable(): void {
    this.node.need(Sprite).picture = null;
    super.onDisable();
  }
}
