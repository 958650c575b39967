import { join } from 'node:path';
import sharp from 'sharp';
import { scenes } from '#content/pictures/scenes/evening';
import { paint, sizeOf } from '#content/pictures/sheets/paint';
import { emoji, type PictureSource } from '#content/pictures/source';

const iconSide = 64;

async function write(source: PictureSource, size: readonly [number, number], file: string): Promise<void> {
  const { width, height, data } = await paint(source, ...size);
  await sharp(data, { raw: { width, height, channels: 4 } }).toFile(file);
}

/** The pictures that the page shows by itself: its icon, and the one before the game draws. */
export async function buildPagePictures(folder: string): Promise<void> {
  const evening = scenes['textures/evening']!;
  await Promise.all([
    write(emoji('1f372'), [iconSide, iconSide], join(folder, 'icon.png')),
    write(evening, sizeOf(evening), join(folder, 'launch.webp')),
  ]);
}
