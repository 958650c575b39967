/*
 * Runs the table check and the table build over the real content, so a mistake in a row shows up
 * here without starting the game.
 */
import { describe, expect, it } from 'vitest';
import { pictures } from '#content/pictures/index';
import { buildTables } from './build';
import { checkTables } from './check';

/**
 * Names from all lists of the bundle in one set.
 */
const common = new Set(pictures.resources!.lists.flatMap((list) => Object.keys(list)));

describe('content tables', () => {
  it('have no faults', () => {
    // Comparing with an empty list makes a failure print the faults themselves.
    expect(checkTables(common)).toEqual([]);
  });

  it('build documents with captions and rows, and a text table for each language', () => {
    const { config, texts } = buildTables();
    // The order of the languages counts here too.
    expect(Object.keys(texts)).toEqual(['i18n/label/zh', 'i18n/label/zh_tw', 'i18n/label/en']);
    // Looks at one caption only, so other columns can change freely.
    expect(config.grid).toMatchObject({ ItemX: { gridId: '地块' } });
  });
});
