/*
 * Checks how `i18nMgr` picks, loads and changes the language, and how labels and sprites follow.
 * Fake assets decide when a table arrives or fails, and a manual clock moves only when told, so
 * late answers, retries and delayed releases can be played out in a fixed order. The manager's
 * state is static, so each test starts from a reset, and most then call `init` and let the loads
 * settle.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { assets, build, clock, engine, has, Label, ManualClock, Node, node, useServices } from '#engine';
import { FakeAssets, settled } from '#engine/headless/fakeAssets';
import { headlessServices } from '#engine/headless/headless';
import { Define } from './Define';
import { Env } from './Env';
import { EventCenter } from './EventCenter';
import { i18nLabel } from './i18nLabel';
import { i18nMgr } from './i18nMgr';
import { i18nSprite } from './i18nSprite';
import { LocalMgr } from './LocalMgr';

let source: FakeAssets;
const changed = vi.fn();

/**
 * The texts of "tea" and "cups" in each language. The Chinese "cups" uses "#0" twice, to show that
 * every place is filled.
 */
const words = { zh: ['茶', '#0喝了#1杯，#0很开心'], zh_tw: ['茶！', ''], en: ['Tea', '#0 had #1 cups'] };

beforeEach(async () => {
  Env.isDebug = false;
  clock.use(new ManualClock());
  useServices(headlessServices());
  // Makes the next use build its settings anew, on the services just put in, so no stored choice
  // is carried over.
  LocalMgr._ins = undefined;
  // As before the game was started.
  i18nMgr._lang = '';
  // Resets the private `wanted` too. `_lang` has to be empty by now, or this would start a load
  // for a language without a name.
  i18nMgr.setLanguage('');
  i18nMgr.removeAll();
  source = new FakeAssets();
  for (const [language, [tea, cups]] of Object.entries(words)) {
    const Items = [
      { id: 'tea', text: tea },
      { id: 'cups', text: cups },
    ];
    source.add('json', `resources:i18n/label/${language}`, { Items });
    source.add('picture', `resources:i18n/sprite/${language}/sign`);
    source.add('picture', `resources:flags/${language}`);
    const frames = { flag: `flags/${language}/spriteFrame` };
    source.add('atlas', `resources:i18n/sprite/${language}/flags`, frames);
  }
  assets.useSource(source);
  assets.loadBundle('resources', () => {});
  await settled();
  // Records the text found at the moment of the event, which shows that the new table is in before
  // anybody is told.
  EventCenter.instance.on(Define.EVENTS.LANGUAGE_TARNS, 'test', () => changed(i18nMgr.getTxt('tea')));
  changed.mockClear();
});
afterEach(() => engine.root.clearChildren());

// The columns are the stored choice, the default, the language expected and the choice stored
// afterwards. A stored language that the game lacks counts as none.
it.each([
  [undefined, undefined, 'zh', { lang: 'zh', code: 'zh-cn' }],
  [undefined, 'en', 'en', { lang: 'en', code: '' }],
  [{ lang: 'zh', code: 'zh-tw' }, 'en', 'zh_tw', { lang: 'zh', code: 'zh-tw' }],
  [{ lang: 'fr', code: '' }, '', 'zh', { lang: 'zh', code: 'zh-cn' }],
])('begins with the stored choice %o or the default %s', async (stored, usual, language, kept) => {
  if (stored) LocalMgr.instance.setLanguage(stored);
  i18nMgr.init(usual);
  // No texts are in yet, so this is the language asked for; after `settled` it is the one loaded.
  expect(i18nMgr.lang).toBe(language);
  await settled();
  expect([i18nMgr.lang, LocalMgr.instance.getLanguage()]).toEqual([language, kept]);
});

it('fills in what a text leaves open, letter by letter as given', async () => {
  i18nMgr.init();
  await settled();
  // "$&" must not act as a replacement pattern, nor may the "#1" inside a parameter be filled in
  // turn.
  expect(i18nMgr.getTxt('cups', ['$&#1', 5])).toBe('$&#1喝了5杯，$&#1很开心');
  // A place without a parameter stays as it is.
  expect(i18nMgr.getTxt('cups', ['小安'])).toBe('小安喝了#1杯，小安很开心');
  expect(i18nMgr.getTxt('nothing')).toBe('');
});

it('changes the language when its texts are there: the one asked for last', async () => {
  i18nMgr.init();
  await settled();
  const label = build(node('tea', {}, has(Label, { size: 30 }), has(i18nLabel, { key: 'tea' })));
  engine.root.append(label);
  const text = label.get(Label)!;
  expect([text.text, text.size]).toEqual(['茶', 30]);

  changed.mockClear();
  source.isSlow = true;
  i18nMgr.setEn();
  i18nMgr.setTw();
  // The answers come in the wrong order. The English table is no longer wanted when it arrives, so
  // it changes nothing and sends no event.
  await source.arrive('zh_tw');
  await source.arrive('en');
  expect([i18nMgr.lang, text.text, changed.mock.calls]).toEqual(['zh_tw', '茶！', [['茶！']]]);

  i18nMgr.setEn();
  await settled();
  // The usual difference for English is -2, so 30 becomes 28.
  expect([text.text, text.size]).toEqual(['Tea', 28]);
  label.get(i18nLabel)!.enSizeOffset = 6;
  label.get(i18nLabel)!.setkey = 'cups';
  label.get(i18nLabel)!.setparam = 'Ann,5';
  // Counted from the label's own size: 30 + 6, not 28 + 6, however often the text is refreshed.
  expect([text.text, text.size]).toEqual(['Ann had 5 cups', 36]);
});

it('keeps the old language when the new one can not be had', async () => {
  i18nMgr.init();
  await settled();
  changed.mockClear();
  source.isSlow = true;
  i18nMgr.setEn();
  // The failure sets `wanted` back to "zh". Without that, the second `setEn` would be taken for a
  // repeated request and do nothing.
  await source.fail();
  expect([i18nMgr.lang, i18nMgr.getTxt('tea'), changed.mock.calls.length]).toEqual(['zh', '茶', 0]);
  expect(LocalMgr.instance.getLanguage()).toEqual({ lang: 'zh', code: 'zh-cn' });
  i18nMgr.setEn();
  await source.arrive();
  expect(i18nMgr.getTxt('tea')).toBe('Tea');
});

it('asks for its first texts until they come', async () => {
  source.isSlow = true;
  i18nMgr.init();
  await source.fail();
  expect(changed).not.toHaveBeenCalled();
  // With no language loaded yet, a failure is followed by another request after `retryPause`,
  // which is 3000.
  clock.advance(3000);
  await source.arrive();
  expect(changed.mock.calls).toEqual([['茶']]);
});

it('shows pictures of the language, and lets an old atlas go', async () => {
  i18nMgr.init();
  await settled();
  const [sign, flag] = ['sign', 'flag'].map((name) => {
    const place = new Node(name);
    // "sign" is a picture of its own in the language's folder, "flag" a frame of the atlas
    // "flags".
    place.add(i18nSprite, { key: name, atlasFile: name === 'flag' ? 'flags' : '' });
    engine.root.append(place);
    return () => place.get(i18nSprite)!.spr.picture!.path;
  });
  await settled();
  expect([sign!(), flag!()]).toEqual(['i18n/sprite/zh/sign/spriteFrame', 'flags/zh/spriteFrame']);
  i18nMgr.setEn();
  await settled();
  expect([sign!(), flag!()]).toEqual(['i18n/sprite/en/sign/spriteFrame', 'flags/en/spriteFrame']);
  // Fetched while still valid, to watch the old atlas's picture: it lasts through 4900 and is gone
  // at 5000, while the English one stays.
  const old = assets.common.picture('flags/zh/spriteFrame')!;
  clock.advance(4900);
  expect(old.isValid).toBe(true);
  clock.advance(100);
  expect([old.isValid, assets.common.picture('flags/en/spriteFrame')!.isValid]).toEqual([false, true]);
});
