/*
 * Paints the page's icon and the default player heads from picture sources and writes them as
 * files into the given folder. Each picture goes through the same steps: painted to raw pixels,
 * then encoded by sharp in the format that the file's ending names.
 */
import { mkdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import sharp from 'sharp';
import { guestPortraits } from '#content/figures/portraits';
import { paint } from '#content/pictures/sheets/paint';
import { emoji, type PictureSource } from '#content/pictures/source';
import { defaultHeadPath, defaultHeads } from '#game/data/player/defaultHeads';

const iconSide = 64;
const headSide = 128;
const headBackground = '#f6dfae';

async function write(source: PictureSource, size: readonly [number, number], file: string): Promise<void> {
  const { width, height, data } = await paint(source, ...size);
  const picture = sharp(data, { raw: { width, height, channels: 4 } });
  // JPEG has no transparency, so those pictures are laid on a plain colour first.
  await (file.endsWith('.jpg') ? picture.flatten({ background: headBackground }) : picture).toFile(file);
}

/** Guests of the restaurant lend their faces to players who have no picture of their own. */
async function buildHeads(folder: string): Promise<void> {
  // Faces and heads are paired by position: there must be at least as many faces as heads, and
  // further faces go unused.
  const faces = Object.values(guestPortraits());
  const files = defaultHeads.map((head) => join(folder, defaultHeadPath(head)));
  mkdirSync(dirname(files[0]!), { recursive: true });
  await Promise.all(files.map((file, index) => write(faces[index]!, [headSide, headSide], file)));
}

/** The pictures that the page shows by itself. */
export async function buildPagePictures(folder: string): Promise<void> {
  await Promise.all([
    write(emoji('1f372'), [iconSide, iconSide], join(folder, 'icon.png')),
    buildHeads(folder),
  ]);
}
