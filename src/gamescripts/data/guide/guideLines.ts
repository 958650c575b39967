import { GameMacro } from '#game/definitions/GameMacro';

const { L1_TaskGo1, L1_Facilitie1, L1_Facilitie2, L1_TaskGo2 } = GameMacro.Guide_Line1;

/** The last step of each line of the tutorial: whoever stands there is through. Line 20 runs beside them. */
export const lastSteps: readonly number[] = [
  GameMacro.Guide_Line1.L1_Over,
  GameMacro.Guide_Line2.L2_Over,
  GameMacro.Guide_Line3.L3_Over,
  GameMacro.Guide_Line4.L4_Over,
  GameMacro.Guide_Line5.L5_Over,
  GameMacro.Guide_Line6.L6_Over,
  GameMacro.Guide_Line7.L7_Over,
  GameMacro.Guide_Line8.L8_Over,
  GameMacro.Guide_Line9.L9_Over,
  GameMacro.Guide_Line10.L10_Over,
  GameMacro.Guide_Line11.L11_Over,
  GameMacro.Guide_Line12.L12_Over,
  GameMacro.Guide_Line13.L13_Over,
  GameMacro.Guide_Line14.L14_Over,
  GameMacro.Guide_Line16.L16_Over,
  GameMacro.Guide_Line17.L17_Over,
  GameMacro.Guide_Line18.L18_Over,
  GameMacro.Guide_Line19.L19_Over,
];

/** 101 for the first line. */
export const firstStepOf = (line: GameMacro.GuideTask): number =>
  Math.floor(lastSteps[line]! / 100) * 100 + 1;

/** Steps of the first line that the board leads to, or ends. */
export const boardSteps: readonly number[] = [L1_TaskGo1, L1_Facilitie1, L1_Facilitie2, L1_TaskGo2];
