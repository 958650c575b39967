/*
 * Holds the font to account from several sides. Letters go through `writeFont` and are read back
 * with fontkit, every non-blank character in `spoken` must have a letter, and the stored measures
 * must equal what `measureFont` counts now. The last test works on bare contours and needs no font
 * at all.
 */
import { readFileSync } from 'node:fs';
import { create, type Font } from 'fontkit';
import { describe, expect, it } from 'vitest';
import { fontParts, spoken } from '#content/fonts/characters';
import { type Contour, rounded, type Segment } from '#content/fonts/outline';
import { LetterSource } from '#content/fonts/source';
import { writeFont } from '#content/fonts/woff2';
import { measureFont } from './fonts';

const names = { family: 'Test', copyright: '', license: '' };

describe('the font', () => {
  it('can be read back with the outlines and widths that went in', async () => {
    const source = new LetterSource();
    const letters = new Map([...'gA 餐厅'].map((character) => [character, source.letter(character)!]));
    // The sources count in thousandths, the written font in 500 units, so each number is halved:
    // an ascent of 980 comes back as 490. The descent goes in as a positive 220 and comes back
    // below the baseline, as -110.
    const font = create(await writeFont(letters, names, { ascent: 980, descent: 220 }, 500)) as Font;
    expect(font.unitsPerEm).toBe(500);
    expect([font.ascent, font.descent]).toEqual([490, -110]);
    expect(font.hasGlyphForCodePoint('饿'.codePointAt(0)!)).toBe(false);
    for (const [character, letter] of letters) {
      const glyph = font.glyphForCodePoint(character.codePointAt(0)!);
      expect(glyph.advanceWidth, character).toBe(Math.round(letter.advance / 2));
      // Start points only: the control points of curves are left out, so the box is compared with
      // some tolerance. A character without an outline has no points and is checked for its width
      // alone.
      const points = letter.outline.flat().map((segment) => segment[0]);
      if (!points.length) continue;
      const right = Math.max(...points.map(([x]) => x)) / 2;
      const top = Math.max(...points.map(([, y]) => y)) / 2;
      expect(Math.abs(glyph.bbox.maxX - right), character).toBeLessThan(5);
      expect(Math.abs(glyph.bbox.maxY - top), character).toBeLessThan(5);
    }
  });

  it('has a letter for every character that the game says', () => {
    const source = new LetterSource();
    const written = new Set(fontParts().flatMap(({ characters }) => characters));
    const missing = [...spoken].filter(
      (character) => !/\s/.test(character) && !(written.has(character) && source.letter(character)),
    );
    expect(missing).toEqual([]);
  });

  it('has the widths that the engine counts with', () => {
    // The path is relative to the working directory, so the test has to run from the project's
    // root.
    const written = JSON.parse(readFileSync('src/engine/text/metrics.gen.json', 'utf8'));
    expect(written, 'run: node tools/run.mjs content/fonts/writeMeasures.ts').toEqual(measureFont());
  });

  it('rounds outer corners and keeps inner ones sharp', () => {
    const square = (...corners: [number, number][]): Contour =>
      corners.map((corner, i): Segment => [corner, corners[(i + 1) % 4]!]);
    const outer = rounded(square([0, 0], [0, 100], [100, 100], [100, 0]), 20);
    // Four shortened sides and four corner curves. With a radius of 20 the side from 0 to 100
    // keeps only 20 to 80.
    expect(outer).toHaveLength(8);
    expect(outer[0]).toEqual([
      [0, 20],
      [0, 80],
    ]);
    expect(outer[1]).toEqual([
      [0, 80],
      [0, 100],
      [20, 100],
    ]);
    // The same square walked the other way round counts as a hole: its four corners are inner ones
    // and stay as they are.
    expect(rounded(square([0, 0], [100, 0], [100, 100], [0, 100]), 20)).toHaveLength(4);
  });
});
