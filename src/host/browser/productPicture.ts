import { assets } from '#engine/assets/assets';

/** The picture by which the game shows the product; empty until its sheet has come. */
export function productPicture(icon: string): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  const picture = assets.common.picture(`icons_new/${icon}/spriteFrame`);
  if (!picture) return canvas;
  const { entry, sheet } = picture;
  const [width, height] = entry.size;
  const [x, y, ...size] = entry.rect;
  Object.assign(canvas, { width, height });
  const image = new Image();
  image.onload = () => {
    canvas.getContext('2d')!.drawImage(image, x, y, ...size, ...(entry.trim ?? [0, 0, width, height]));
  };
  image.src = sheet.url;
  return canvas;
}
