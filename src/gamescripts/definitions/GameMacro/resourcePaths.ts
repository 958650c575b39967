/** Where the pictures and animations of each kind lie. */

export const ResIconPath = 'icons_new/';
export const ResIconPathMenu = 'restaurant/icon/';
export const ResIconPathEqipment = 'restaurant/tables/';
export const ResIconPathGuest = 'restaurant/guest/';
export const ResIconPathStaff = 'restaurant/staff/';
export const ResSpinePath = 'spines_new/';
export const ResAniOutDoorPath = 'frameAnimation/aniNode/';

/**
 * The prefix already ends in a slash, so a name goes in without a leading one: `a` gives
 * `icons_new/a`.
 */
export const resIconUrl = (name: string): string => ResIconPath + name;
export const resIconUrlMenu = (name: string): string => ResIconPathMenu + name;
export const resIconUrlEqipment = (name: string): string => ResIconPathEqipment + name;
export const resIconUrlGuest = (name: string): string => ResIconPathGuest + name;
export const resIconUrlStaff = (name: string): string => ResIconPathStaff + name;
/**
 * Leads into `spines_new/`, while the three functions below lead to folders under `spines/`; the
 * same name gives different paths.
 */
export const resSpineUrl = (name: string): string => ResSpinePath + name;
/**
 * Doesn't use `ResAniOutDoorPath`, which holds a folder of frame animations: `a` gives
 * `spines/outdoor/a`.
 */
export const resSpineOutDoorUrl = (name: string): string => `spines/outdoor/${name}`;
/**
 * `mapEffect` below writes out full paths into this same folder, so moving it means changing both
 * places.
 */
export const resSpinePublicUrl = (name: string): string => `spines/public/${name}`;
export const resSpineDecorateUrl = (name: string): string => `spines/decorate/${name}`;

/** Effects played on the maps. */
export const mapEffect = {
  facilityLevelUp: 'spines/public/shengji_1',
  roleHireScuss: 'spines/public/chuxian_effect01',
  dishTableDisappear: 'spines/public/shoudongshangcai_effect_1',
  drumEft: 'spines/public/yinfu_effect_1',
  trash: {
    path1: 'spines/other/garbage/bth_yilaguan',
    path2: 'spines/other/garbage/btn_chouqi1',
  },
} as const;
