import type { Subject } from './subject';

/** The stars that open functions of the game. */
export const featureStars = { trader: 500, kobu_money: 300, merge2: 290, match3: 260 };

export const features: Subject = {
  rules: {
    C2s_Get_Server_Conf: ({ env }) => ({
      stars_available: JSON.stringify(featureStars),
      mini_game_port: env.port,
    }),
  },
};
