/** The places where a rewarded video can be watched, each with the placement that its callers give. */
export enum AdSceneName {
  Mini_match3 = 'mini_match3', // R1: an extra match-3 play
  Mini_merge2 = 'mini_merge2', // R2: an extra merge-game play
  Offline_reward = 'offline_reward', // R3: the offline income bonus
  Task_double = 'task_double', // R4: double main-task reward
  Draw_double = 'draw_double', // R5: double lottery reward
  Sign_double = 'sign_double', // R6: double sign-in reward
  Fac_buff = 'Fac_buff', // R6: the workshop hammer speed-up
  Buffet_help = 'Buffet_help', // R7: buffet help
  Free_Drum = 'Free_Drum', // R8: a free drum use
  Double_Minigame = 'Double_Minigame', // R9: double mini-game reward
  Sign_Supplement = 'Sign_Supplement', // R10: a missed sign-in day
  Trade_BuyItem = 'Trade_BuyItem', // R11: a trader's good
  Daily_taskreward = 'Daily_taskreward', // R12: a daily-task chest
  Achieve_reward = 'Achieve_reward', // R13: an achievement reward
  Store_reward = 'Store_reward', // R14: a free shop good
  Lotter_AD = 'Lotter_AD', // R15: one TV lottery draw
  Lotter_AD_Five = 'Lotter_AD_Five', // R16: five TV lottery draws
  Polular_Max_Ad = 'Polular_Max_Ad', // R17: popularity to maximum
  Kobu_Money = 'Kobu_Money', // R18: the timed money reward
  Guest_Speed = 'Guest_Speed', // R19: a guest speed-up (performer, drum and tea-seller screens)
  Unlock_Npc = 'Unlock_Npc_', // R20: hiring a staff member, whose id is added to the name
  Research_Menu_tips = 'Research_Menu_tips', // R21: a research hint
  Mini_link3 = 'mini_link3', // R22: an extra link-game play
}

/** The placements that the channels tell apart. */
export enum RewardVideoType {
  R1 = 0,
  R2 = 1,
  R3 = 2,
  R4 = 3,
  R5 = 4,
  R6 = 5,
  R7 = 6,
  R8 = 7,
  R9 = 8,
  R10 = 9,
  R11 = 10,
  R12 = 11,
  R13 = 12,
  R14 = 13,
  R15 = 14,
  R16 = 15,
  R17 = 16,
  R18 = 17,
  R19 = 18,
  R20 = 19,
  R21 = 20,
  R22 = 21,
}
