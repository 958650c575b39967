import { emoji, inFolder, type PictureList } from '#content/pictures/source';

/** Small signs that several screens use. */
export const symbols: PictureList = inFolder('theme', {
  secret: emoji('2753', { size: 96 }),
  lock: emoji('1f512', { size: 96 }),
  favourite: emoji('2764-fe0f', { size: 64 }),
  holiday: emoji('1f389', { size: 64 }),
  wheel: emoji('1f3a1', { size: 64 }),
  television: emoji('1f4fa', { size: 64 }),
  angry: emoji('1f620', { size: 64 }),
  failed: emoji('1f6ab', { size: 64 }),
  clock: emoji('23f1-fe0f', { size: 64 }),
  cooking: emoji('1f373', { size: 64 }),
  alembic: emoji('2697-fe0f', { size: 128 }),
  research: emoji('1f9ea', { size: 64 }),
});
