/*
 * Lists the effects of a song that the settings switch on, as caption keys with ready-made value
 * texts. SingerPage draws one row for each, in this order.
 */
import { gd } from '#game/data/DataDrive';

/** What a song does, as far as the settings let it. */
export function singerEffects(): { caption: string; value: string }[] {
  const { gameConfig: config } = gd.config;
  // An effect switched off is left out altogether; with all five off the list is empty.
  return [
    { isOn: config.func_open_actor_eatTime, caption: 'popularui_014', value: config.actor_eatTime_str },
    { isOn: config.func_open_actor_guestMove, caption: 'popularui_015', value: config.actor_guestMoveUp_str },
    { isOn: config.func_open_actor_cookTime, caption: 'popularui_016', value: config.actor_cookEffiUp_str },
    { isOn: config.func_open_actor_orderTime, caption: 'popularui_017', value: config.actor_orderEffiUp_str },
    {
      isOn: config.func_open_actor_waiterMove,
      caption: 'popularui_018',
      value: config.actor_waiterSpeedUp_str,
    },
  ].filter(({ isOn }) => isOn);
}
