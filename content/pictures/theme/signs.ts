import { emoji, inFolder, type PictureList } from '#content/pictures/source';

/** What guests and staff show over their heads. */
export const signs: PictureList = inFolder('signs', {
  anger: emoji('1f620', { size: 64 }),
  heart: emoji('2764-fe0f', { size: 64 }),
  flower: emoji('1f338', { size: 64 }),
  music: emoji('1f3b5', { size: 64 }),
  tea: emoji('1f375', { size: 64 }),
  waiting: emoji('1f4ac', { size: 64 }),
  warning: emoji('26a0-fe0f', { size: 64 }),
  refused: emoji('1f6ab', { size: 64 }),
  video: emoji('1f3ac', { size: 64 }),
  research: emoji('1f4a1', { size: 64 }),
  bag: emoji('1f392', { size: 64 }),
});
