import { Figure } from '#engine/figure/figure';
import { FigurePose } from '#engine/figure/pose';
import { type Part, partDocument } from './pen';
import { figureDocument, type Rig } from './rig';

/** One moment of a figure's animation as a drawing. The box is left, top, width and height around its feet, y down. */
export const still = (rig: Rig, animation: string, seconds: number, box: Part['box']): string => {
  const parts: Part[] = [];
  const document = figureDocument(rig, (part) => String(parts.push(part) - 1));
  const pose = new FigurePose(new Figure(document));
  if (!pose.play(animation)) throw new Error(`the figure has no animation "${animation}"`);
  pose.seek(seconds);
  const drawn = pose.parts.slice(0, pose.count).map(({ picture, a, b, c, d, x, y, alpha }, index) => {
    const { path, x: offsetX, y: offsetY } = document.pictures[picture]!;
    // Parts are drawn around their joint, the pose places their middle.
    const jointX = x - a * offsetX - c * offsetY;
    const jointY = y - b * offsetX - d * offsetY;
    const svg = parts[Number(path)]!.svg.replace(/ id="/g, ` id="p${index}`).replace(
      /url\(#/g,
      `url(#p${index}`,
    );
    const matrix = [a, -b, -c, d, jointX, -jointY].map((value) => Math.round(value * 1000) / 1000).join(' ');
    return `<g${alpha < 1 ? ` opacity="${alpha}"` : ''} transform="matrix(${matrix})">${svg}</g>`;
  });
  return partDocument({ svg: drawn.join(''), box });
};
