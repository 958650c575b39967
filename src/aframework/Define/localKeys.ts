/** Names of the framework's own values in the settings. */
export enum LOCALKEYS {
  MUSIC = 'local_k_music',
  EFFECT = 'local_k_effect',
  MUSIC_VOLUME = 'local_k_music_volume',
  EFFECT_VOLUME = 'local_k_effect_volume',
  /** Starts of the game, altogether and today. */
  STARTUP_TOTAL = 'local_startup_total_times',
  STARTUP_DAILY = 'local_startup_daily_times',
  LANGUAGE = 'local_language1',
  /** The frame rate that the device keeps up with. */
  GAMEFARME = 'local_game_frame',
  /** Orders of the store that aren't finished. */
  FEELIST = 'local_fee_list',
  PLATUSERINFO = 'local_user_info',
  /** The user agreement and the real-name verification. */
  REALNAME_AUTH = 'local_realname_auth',
}
