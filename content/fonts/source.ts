import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { create, type Font, type Glyph } from 'fontkit';
import { type Contour, type Point, rounded, type Segment } from './outline';

export interface Letter {
  /** Width with its white space, in thousandths of the size, like the outline. */
  advance: number;
  outline: Contour[];
}

interface Source {
  package: string;
  files: RegExp;
  weight: number;
  /** Outer corners become this round; 0 for what is round already. */
  radius: number;
  /** Only these characters are taken from it. */
  only?: RegExp;
}

/** Where letters come from; the first that has one gives it. */
export const fontSources: readonly Source[] = [
  {
    package: '@fontsource-variable/nunito',
    files: /-(latin|latin-ext)-wght-normal/,
    weight: 820,
    radius: 0,
    // The apostrophe too: among Latin letters the Chinese one is a gap.
    only: /[\u0020-\u024f\u2019]/,
  },
  { package: '@fontsource-variable/noto-sans-sc', files: /-wght-normal/, weight: 720, radius: 50 },
  { package: '@fontsource-variable/noto-sans-tc', files: /-wght-normal/, weight: 720, radius: 50 },
];

const packageFolder = (name: string): string =>
  dirname(createRequire(import.meta.url).resolve(`${name}/package.json`));

/** Reads letters out of the source fonts and gives them the game's rounded look. */
export class LetterSource {
  private readonly fonts = fontSources.map((source) => {
    const folder = join(packageFolder(source.package), 'files');
    const files = readdirSync(folder).filter((file) => source.files.test(file));
    return { source, slices: files.sort().map((file) => create(readFileSync(join(folder, file))) as Font) };
  });
  /** A slice of a source font at the weight in use. */
  private readonly weighted = new Map<Font, Font>();

  constructor(
    /** How much heavier than in the game's texts the letters are. */
    private readonly heavier = 0,
  ) {}

  letter(character: string): Letter | undefined {
    const code = character.codePointAt(0)!;
    for (const { source, slices } of this.fonts) {
      if (source.only && !source.only.test(character)) continue;
      const slice = slices.find((font) => font.hasGlyphForCodePoint(code));
      if (!slice) continue;
      let font = this.weighted.get(slice);
      if (!font) {
        font = slice.getVariation({ wght: source.weight + this.heavier });
        this.weighted.set(slice, font);
      }
      const glyph = font.glyphForCodePoint(code);
      const scale = 1000 / font.unitsPerEm;
      const outline = contoursOf(glyph, scale);
      return {
        advance: Math.round(glyph.advanceWidth * scale),
        outline: source.radius ? outline.map((contour) => rounded(contour, source.radius)) : outline,
      };
    }
    return undefined;
  }
}

function contoursOf(glyph: Glyph, scale: number): Contour[] {
  const contours: Segment[][] = [];
  let from: Point = [0, 0];
  let start = from;
  const draw = (...rest: Point[]): void => {
    const to = rest.at(-1)!;
    if (Math.hypot(to[0] - from[0], to[1] - from[1]) > 0.5) {
      contours.at(-1)!.push([from, ...rest] as unknown as Segment);
    }
    from = to;
  };
  for (const { command, args } of glyph.path.commands) {
    const points: Point[] = [];
    for (let i = 0; i < args.length; i += 2) points.push([args[i]! * scale, args[i + 1]! * scale]);
    if (command === 'moveTo') {
      contours.push([]);
      from = start = points[0]!;
    } else if (command === 'closePath') draw(start);
    else draw(...points);
  }
  return contours.filter((contour) => contour.length > 1);
}
