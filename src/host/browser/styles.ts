/*
 * Builds the style sheet of the phone's panels as one string, from the game's palette and drawn
 * pictures, and puts it into the page's head as a side effect of being imported. Most helpers give
 * declarations that belong inside a rule's braces, while `plate` gives a whole rule and must stand
 * between rules. Lengths made by `units` hang on the custom property `--unit`, which has to be set
 * on the panels or around them. The selectors begin with `.phone`, but the names of the keyframes
 * are shared with the whole page.
 */
import { ink, palette } from '#content/pictures/palette';
import type { DrawnPicture, PictureList } from '#content/pictures/source';
import { buttons } from '#content/pictures/theme/buttons';
import { marks } from '#content/pictures/theme/marks';
import { panels } from '#content/pictures/theme/panels';
import { addressOf } from './elements';

/** Lengths are units of the game, whose frame is 720 wide. */
const units = (length: number): string => `calc(var(--unit) * ${length})`;

/** Over all of what it lies in. The oldest browsers have no `inset`. */
const covering = 'position: absolute; top: 0; right: 0; bottom: 0; left: 0;';

/** Without what the browser draws of a control. */
const bare = '-webkit-appearance: none; appearance: none;';

/** Side by side. The oldest browsers leave gaps only in grids. */
const row = (gap: number): string =>
  `display: grid; grid-auto-flow: column; align-items: center; gap: ${units(gap)};`;

/**
 * One table for lookups by `theme/` and a name; on equal keys the later spread wins. The cast
 * drops the exact keys, so a name that none of the three modules draws passes the compiler and
 * throws while this module loads.
 */
const theme = { ...panels, ...buttons, ...marks } as Record<string, DrawnPicture>;

/** Lays one of the game's stretchable pictures behind an element. */
function plate(selector: string, name: keyof PictureList): string {
  // A picture without a border gets zeros: nothing is cut off at its edges, and `fill` stretches
  // the whole of it.
  const { svg, border = [0, 0, 0, 0] } = theme[`theme/${name}`]!;
  const [left, top, right, bottom] = border;
  // Pictures list their borders from the left, CSS from the top: [10, 20, 30, 40] becomes 20 30 40
  // 10.
  const sides = [top, right, bottom, left];
  // The same numbers serve twice: with units as the widths on the screen, and bare as the cuts in
  // the picture, so that corners keep their shape while the middle stretches. The layer fills the
  // nearest positioned element, and its z-index of -1 puts it behind the contents. That element
  // needs `isolation: isolate`, or the layer could slip behind the backgrounds of elements further
  // out.
  return `${selector}::before {
    content: ""; ${covering} z-index: -1; border: solid transparent;
    border-width: ${sides.map(units).join(' ')};
    border-image: url("${addressOf(svg)}") ${sides.join(' ')} fill;
  }`;
}

/**
 * For elements of a fixed size: the picture is stretched to the full width and height, without
 * regard to its proportions. The double quotes around the address are needed, since encoding
 * leaves brackets and single quotes as they are.
 */
const picture = (name: keyof PictureList): string =>
  `background: url("${addressOf(theme[`theme/${name}`]!.svg)}") center / 100% 100% no-repeat;`;

/** Shadows all around make the outline: many browsers would draw a stroke over the letters, not behind them. */
function outlined(color: string, width: number): string {
  const shadows = Array.from({ length: 16 }, (_, i) => {
    // Sixteen steps of 22.5 degrees close the circle. With a width of 3, step 0 lies 3 units to
    // the right, step 2 about 2.1 to the right and 2.1 down, and step 4 straight down by 3.
    const angle = (i * Math.PI) / 8;
    // Two offsets, then a blur of one unit that softens the steps between neighbouring shadows.
    return `${units(Math.cos(angle) * width)} ${units(Math.sin(angle) * width)} ${units(1)} ${color}`;
  });
  // `join()` without an argument puts commas between the shadows, as `text-shadow` wants them.
  return `color: ${ink.white}; text-shadow: ${shadows.join()};`;
}

/**
 * Order matters among equally specific rules: `.low` must follow `.cover` to move a panel to the
 * bottom. A title reaches from -34 to 58 units, so the popup's upper padding of 86 leaves 28 below
 * it. The plates of a choice hang on `.what`, which is not positioned itself, and so fill the
 * whole `.choice`. They change through `:checked ~ .what`, which works only while the input comes
 * before `.what` in the page; `order: 1` shows it after the others all the same. Keyframes that
 * leave out an end run to or from the element's own style.
 */
const sheet = `
.phone > * {
  pointer-events: auto; box-sizing: border-box;
  font: ${units(24)} / 1.35 "Spruce Round", sans-serif; color: ${ink.plain};
}
.phone * { box-sizing: border-box; }
.phone button {
  position: relative; isolation: isolate; border: 0; background: none; font: inherit; cursor: pointer;
  min-width: ${units(220)}; height: ${units(84)}; padding: 0 ${units(32)} ${units(8)}; font-size: ${units(30)};
  transition: transform .1s;
}
.phone button:active { transform: scale(.94); }
.phone button.go { ${outlined(palette.leaf.edge, 3)} }
${plate('.phone button.go', 'button_green')}
.phone button.plain { color: ${ink.dark}; }
${plate('.phone button.plain', 'button_plain')}
.phone button.close { ${picture('close')} min-width: 0; width: ${units(64)}; height: ${units(64)}; padding: 0; }

.phone .cover {
  ${covering} display: grid; place-items: center; background: rgb(0 0 0 / 66%);
  animation: appear .2s;
}
.phone .popup {
  position: relative; isolation: isolate; width: ${units(600)}; padding: ${units(86)} ${units(60)} ${units(56)};
  text-align: center; text-wrap: balance; animation: pop .3s;
}
${plate('.phone .popup', 'popup')}
.phone .title {
  position: absolute; isolation: isolate; top: ${units(-34)}; left: 50%; transform: translateX(-50%); height: ${units(92)};
  min-width: ${units(400)}; padding: ${units(9)} ${units(90)} 0; white-space: nowrap; text-align: center;
  font-size: ${units(38)}; ${outlined(palette.spruce.edge, 4)}
}
${plate('.phone .title', 'title')}
.phone .person { margin-top: ${units(24)}; font-size: ${units(30)}; color: ${ink.dark}; }
.phone .person img { display: block; width: ${units(112)}; margin: 0 auto ${units(8)}; }
.phone .buttons { ${row(20)} justify-content: center; margin-top: ${units(32)}; }
@keyframes appear { from { opacity: 0; } }
@keyframes pop { from { transform: scale(.6); opacity: 0; } 60% { transform: scale(1.05); } }

.phone .video { ${covering} overflow: hidden; background: ${palette.tomato.deep}; animation: appear .2s; }
.phone .video img { position: absolute; width: 100%; height: 100%; object-fit: cover; cursor: pointer; }
.phone .brand { position: absolute; top: 15%; width: 100%; text-align: center; pointer-events: none; }
.phone .brand b { display: block; font-size: ${units(84)}; line-height: 1.2; ${outlined(palette.tomato.edge, 8)} }
.phone .brand span { font-size: ${units(34)}; ${outlined(palette.tomato.edge, 4.5)} }
.phone .news { position: absolute; top: ${units(28)}; left: ${units(24)}; ${row(10)} }
.phone .pill {
  position: relative; isolation: isolate; height: ${units(64)}; padding: 0 ${units(26)};
  ${row(8)} color: ${ink.white}; font-size: ${units(26)};
}
${plate('.phone .pill', 'tip')}
.phone .pill b { font-size: ${units(32)}; min-width: ${units(20)}; text-align: center; color: ${palette.honey.light}; }
.phone .video > .close { position: absolute; top: ${units(28)}; right: ${units(24)}; }

.phone .low { place-items: end stretch; }
.phone .shop {
  position: relative; isolation: isolate; padding: ${units(30)} ${units(44)} ${units(40)}; animation: rise .3s ease-out;
}
${plate('.phone .shop', 'sheet')}
.phone .shop > .close { position: absolute; top: ${units(26)}; right: ${units(34)}; }
.phone .sign { ${row(14)} justify-content: start; font-size: ${units(32)}; color: ${ink.dark}; }
.phone .sign img { width: ${units(68)}; }
.phone .goods { ${row(24)} grid-template-columns: auto 1fr; margin: ${units(26)} 0 ${units(24)}; }
.phone .frame { position: relative; isolation: isolate; padding: ${units(12)}; line-height: 0; }
${plate('.phone .frame', 'well')}
.phone .frame canvas { width: ${units(112)}; height: ${units(112)}; }
.phone .name { font-size: ${units(30)}; color: ${ink.dark}; }
.phone .price { font-size: ${units(44)}; color: ${ink.good}; }
.phone .till { min-height: ${units(524)}; display: flex; flex-direction: column; align-items: center; justify-content: center; }
.phone .choice {
  position: relative; isolation: isolate; align-self: stretch; ${row(22)} grid-template-columns: auto 1fr;
  margin-bottom: ${units(12)}; padding: ${units(14)} ${units(26)} ${units(18)}; cursor: pointer;
}
${plate('.phone .choice .what', 'card')}
${plate('.phone .choice :checked ~ .what', 'card_on')}
.phone .choice input { ${bare} order: 1; cursor: pointer; width: ${units(48)}; height: ${units(48)}; margin: 0; ${picture('check_off')} }
.phone .choice input:checked { ${picture('check_on')} }
.phone .choice img { width: ${units(92)}; }
.phone .till .go { margin-top: ${units(16)}; min-width: ${units(340)}; }
.phone .free { margin-top: ${units(14)}; font-size: ${units(20)}; color: ${ink.faint}; }
.phone .mark { width: ${units(140)}; animation: pop .3s; }
.phone .said { margin: ${units(24)} 0 ${units(16)}; font-size: ${units(28)}; text-align: center; text-wrap: balance; color: ${ink.dark}; }
.phone .wait {
  width: ${units(96)}; height: ${units(96)}; border-radius: 50%; border: ${units(12)} solid ${palette.oat.base};
  border-top-color: ${palette.leaf.base}; animation: spin .9s linear infinite;
}
@keyframes rise { from { transform: translateY(100%); } }
@keyframes spin { to { transform: rotate(360deg); } }

.phone .tab { position: absolute; left: 0; top: 46%; opacity: .8; }
.phone .tab button { ${picture('more')} min-width: 0; width: ${units(56)}; height: ${units(56)}; padding: 0; }
.phone .tools { width: ${units(660)}; text-align: left; }
.phone .tools > .close { position: absolute; top: ${units(-12)}; right: ${units(-12)}; }
.phone .row { display: flex; align-items: center; justify-content: space-between; min-height: ${units(64)}; color: ${ink.dark}; }
.phone .row input { ${bare} cursor: pointer; width: ${units(104)}; height: ${units(52)}; margin: 0; ${picture('switch_off')} }
.phone .row input:checked { ${picture('switch_on')} }
.phone .row select {
  font: inherit; color: inherit; border: ${units(3)} solid ${palette.oat.deep}; border-radius: ${units(16)};
  padding: ${units(6)} ${units(14)}; background: ${palette.cream.shine};
}
.phone .log {
  height: ${units(468)}; overflow: auto; font-size: ${units(18)};
  user-select: text; -webkit-user-select: text;
}
.phone .log:empty::before { content: attr(data-empty); color: ${ink.faint}; }
.phone .well { position: relative; isolation: isolate; padding: ${units(14)} ${units(18)}; }
${plate('.phone .well', 'well')}
.phone .log p { margin: 0 0 ${units(12)}; overflow-wrap: anywhere; }
.phone .log b { color: ${ink.dark}; }
.phone .log time { color: ${ink.faint}; }
`;

/** The looks of the panels are there as soon as their code is. */
const style = document.createElement('style');
style.textContent = sheet;
// Last in the head at this moment, the sheet wins over equally specific rules that are there
// already. A module runs once, so further imports add no second copy.
document.head.append(style);
