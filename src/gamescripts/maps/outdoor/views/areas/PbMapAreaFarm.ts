import { GameMacro } from '#game/definitions/GameMacro';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { PbMapAreaCommon } from './PbMapAreaCommon';

/** The pasture. Its animals can be heard while they can be seen. */
export class PbMapAreaFarm extends PbMapAreaCommon {
  readonly landNumber = GameMacro.LandIds.Yangzhichang;

  override freshCries(): void {
    GameAudioMgr.clearOutdoorAnimals();
    if (!this.node.active) return;
    for (const { blockInfo } of this.animals) GameAudioMgr.opOutdoorAnimal(blockInfo?.cropid ?? 0);
  }
}
