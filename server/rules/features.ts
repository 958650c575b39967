/*
 * Tells the client, on request, how many stars open certain functions, packed as JSON text, along
 * with the port from the environment.
 */
import { gameConfig } from '#content/tables/settings/game';
import type { Subject } from './subject';

/** The stars that open functions of the game. */
export const featureStars = {
  trader: gameConfig.GrocerAppearsStar,
  kobu_money: 300,
  merge2: gameConfig.merge2GameLimit,
  match3: gameConfig.match3GameLimit,
};

export const features: Subject = {
  rules: {
    C2s_Get_Server_Conf: ({ env }) => ({
      stars_available: JSON.stringify(featureStars),
      mini_game_port: env.port,
    }),
  },
};
