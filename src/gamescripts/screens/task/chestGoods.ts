import { gd } from '#game/data/DataDrive';
import { mainTaskItemState } from '#game/definitions/farmDefine';
import { type Good, MapTool } from '#game/definitions/MapTool';

const { TASK_STATUS_REWARD } = mainTaskItemState;

export type Chest = 0 | 1 | 2;

/** A claimed chest goes on showing what it gave. */
const starsOf = (chest: Chest): number =>
  gd.task.daily.m_progressStatus[chest] === TASK_STATUS_REWARD
    ? gd.syslocal.getlocalTaskStarsNum(chest)
    : gd.player.stars;

function goldOf(chest: Chest): number {
  const stars = starsOf(chest);
  const bracket = gd.config.dailyRewT.Items.findLast(({ star }) => star <= stars);
  return [bracket?.point1, bracket?.point2, bracket?.point3][chest] ?? 0;
}

/** What a chest of the day holds: its gold grows with the player's stars. */
export function chestGoods(chest: Chest): Good[] {
  const { reward } = gd.config.dailyRew[chest + 1]!;
  return MapTool.strToGoods(reward.replace('%d', String(goldOf(chest)))) ?? [];
}
