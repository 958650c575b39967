import { emoji, type PictureList } from '#content/pictures/source';

/** How it stands with the connection: looked for, found again, lost. */
export const connection: PictureList = {
  'connection/icon_wangluobodong': emoji('1f4e1'),
  'connection/icon_wangluobodong1': emoji('1f389'),
  'connection/icon_wangluobodong2': emoji('1f50c'),
};
