/*
 * Works out where each main line of the tutorial stands when the saved steps are taken over. It
 * asks the tasks, the player's stars, the tables and the field, and uses the saved step only where
 * these can't decide. The result is an array indexed by line. Tasks, room, map and config must
 * hold their data before the call.
 */
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import type { GuideTargets } from './GuideTargets';

const { GuideTask, Guide_Line1, Guide_Line2, Guide_Line9 } = GameMacro;
const { L12_Over } = GameMacro.Guide_Line12;
const { L13_Over } = GameMacro.Guide_Line13;
const { L18_First, L18_Over } = GameMacro.Guide_Line18;
const { L19_First, L19_Over } = GameMacro.Guide_Line19;

/** The step of each line of the tutorial. What the world shows counts more than what was saved. */
export function guideFromWorld(targets: GuideTargets, saved: readonly number[]): number[] {
  const { stars } = gd.player;
  const savedStep = (line: GameMacro.GuideTask) => saved[line] ?? 0;
  const untilDone = (task: number, last: number) => (gd.task.main.checkTaskCompelte(task) ? last : 0);
  // A line that was finished stays finished, even if the stars are below the limit now.
  const untilOpen = (line: GameMacro.GuideTask, last: number, star: number) =>
    savedStep(line) >= last || stars >= star ? last : 0;
  return [
    firstTable(targets),
    firstGuests(targets, savedStep(GuideTask.Line_2)),
    GameMacro.Guide_Line3.L3_Over,
    GameMacro.Guide_Line4.L4_Over,
    untilDone(targets.l5TaskId, GameMacro.Guide_Line5.L5_Over),
    untilDone(targets.l6TaskId, GameMacro.Guide_Line6.L6_Over),
    untilDone(targets.l7TaskId, GameMacro.Guide_Line7.L7_Over),
    untilDone(targets.l8TaskId, GameMacro.Guide_Line8.L8_Over),
    firstPlanting(targets, savedStep(GuideTask.Line_9)),
    untilDone(targets.l10TaskId, GameMacro.Guide_Line10.L10_Over),
    untilDone(targets.l11TaskId, GameMacro.Guide_Line11.L11_Over),
    untilOpen(GuideTask.Line_12, L12_Over, targets.unlockXXLStar),
    untilOpen(GuideTask.Line_13, L13_Over, targets.unlockHCDXGStar),
    untilDone(targets.l14TaskId, GameMacro.Guide_Line14.L14_Over),
    untilDone(targets.l16TaskId, GameMacro.Guide_Line16.L16_Over),
    untilDone(targets.l17TaskId, GameMacro.Guide_Line17.L17_Over),
    untilDone(targets.l17TaskId, L18_Over) || L18_First,
    savedStep(GuideTask.Line_19) < L19_Over ? L19_First : L19_Over,
  ];
}

function firstTable({ l1TaskId }: GuideTargets): number {
  // This has to be asked before completion: a task that counts as received may count as complete
  // too, and would then be put back to L1_TaskClick2.
  if (gd.task.main.checkTaskRecved(l1TaskId)) return Guide_Line1.L1_Over;
  return gd.task.main.checkTaskCompelte(l1TaskId) ? Guide_Line1.L1_TaskClick2 : Guide_Line1.L1_First;
}

/** They need a second table, which may be there already. */
function firstGuests({ l2TaskId, getL2DeskId }: GuideTargets, saved: number): number {
  const { L2_First, L2_Order1, L2_Order2, L2_Over } = Guide_Line2;
  if (saved >= L2_Over || gd.task.main.checkTaskCompelte(l2TaskId)) return L2_Over;
  // Only with the table in place can the line go on in the middle; any other unfinished state
  // starts again from L2_First.
  return saved > L2_Order1 && gd.room.tableCave.isPositionUnock(getL2DeskId) ? L2_Order2 : L2_First;
}

/** Whoever has planted once isn't led there again when the field is empty. */
function firstPlanting({ getL9BlockId }: GuideTargets, saved: number): number {
  const { L9_ClickLand, L9_Over } = Guide_Line9;
  const block = gd.map.outDoor.getAreaBlock(GameMacro.LandIds.Caidi1, getL9BlockId);
  if (saved >= L9_Over || block?.cropid) return L9_Over;
  // Without an unlocked block, or without any block, the world says nothing and the saved step
  // stands.
  return block?.isUnlock ? L9_ClickLand : saved;
}
