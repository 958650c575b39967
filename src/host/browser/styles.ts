import { ink, palette } from '#content/pictures/palette';
import type { DrawnPicture, PictureList } from '#content/pictures/source';
import { buttons } from '#content/pictures/theme/buttons';
import { marks } from '#content/pictures/theme/marks';
import { panels } from '#content/pictures/theme/panels';
import { addressOf } from './elements';

/** Lengths are units of the game, whose frame is 720 wide. */
const units = (length: number): string => `calc(var(--unit) * ${length})`;

const theme = { ...panels, ...buttons, ...marks } as Record<string, DrawnPicture>;

/** Lays one of the game's stretchable pictures behind an element. */
function plate(selector: string, name: keyof PictureList): string {
  const { svg, border = [0, 0, 0, 0] } = theme[`theme/${name}`]!;
  const [left, top, right, bottom] = border;
  const sides = [top, right, bottom, left];
  return `${selector}::before {
    content: ""; position: absolute; inset: 0; z-index: -1; border: solid transparent;
    border-width: ${sides.map(units).join(' ')};
    border-image: url("${addressOf(svg)}") ${sides.join(' ')} fill;
  }`;
}

const picture = (name: keyof PictureList): string =>
  `background: url("${addressOf(theme[`theme/${name}`]!.svg)}") center / 100% 100% no-repeat;`;

const outlined = (color: string, width: number): string =>
  `color: ${ink.white}; paint-order: stroke fill; -webkit-text-stroke: ${units(width)} ${color};`;

const sheet = `
.phone > * {
  --unit: calc(100cqw / 720); pointer-events: auto; box-sizing: border-box;
  font: ${units(24)} / 1.35 "Spruce Round", sans-serif; color: ${ink.plain};
}
.phone * { box-sizing: border-box; }
.phone button {
  position: relative; isolation: isolate; border: 0; background: none; font: inherit; cursor: pointer;
  min-width: ${units(220)}; height: ${units(84)}; padding: 0 ${units(32)} ${units(8)}; font-size: ${units(30)};
  transition: transform .1s;
}
.phone button:active { transform: scale(.94); }
.phone button.go { ${outlined(palette.leaf.edge, 6)} }
${plate('.phone button.go', 'button_green')}
.phone button.plain { color: ${ink.dark}; }
${plate('.phone button.plain', 'button_plain')}
.phone button.close { ${picture('close')} min-width: 0; width: ${units(64)}; height: ${units(64)}; padding: 0; }

.phone .cover {
  position: absolute; inset: 0; display: grid; place-items: center; background: rgb(0 0 0 / 66%);
  animation: appear .2s;
}
.phone .popup {
  position: relative; isolation: isolate; width: ${units(600)}; padding: ${units(86)} ${units(60)} ${units(56)};
  text-align: center; text-wrap: balance; animation: pop .3s;
}
${plate('.phone .popup', 'popup')}
.phone .title {
  position: absolute; isolation: isolate; top: ${units(-34)}; left: 50%; translate: -50%; height: ${units(92)};
  min-width: ${units(400)}; padding: ${units(9)} ${units(90)} 0; white-space: nowrap; text-align: center;
  font-size: ${units(38)}; ${outlined(palette.spruce.edge, 8)}
}
${plate('.phone .title', 'title')}
.phone .buttons { display: flex; justify-content: center; gap: ${units(20)}; margin-top: ${units(32)}; }
@keyframes appear { from { opacity: 0; } }
@keyframes pop { from { scale: .6; opacity: 0; } 60% { scale: 1.05; } }

.phone .video { position: absolute; inset: 0; overflow: hidden; background: ${palette.tomato.deep}; animation: appear .2s; }
.phone .video img { position: absolute; width: 100%; height: 100%; object-fit: cover; cursor: pointer; }
.phone .brand { position: absolute; top: 15%; width: 100%; text-align: center; pointer-events: none; }
.phone .brand b { display: block; font-size: ${units(84)}; line-height: 1.2; ${outlined(palette.tomato.edge, 16)} }
.phone .brand span { font-size: ${units(34)}; ${outlined(palette.tomato.edge, 9)} }
.phone .news { position: absolute; top: ${units(28)}; left: ${units(24)}; display: flex; gap: ${units(10)}; }
.phone .pill {
  position: relative; isolation: isolate; height: ${units(64)}; padding: 0 ${units(26)};
  display: flex; align-items: center; gap: ${units(8)}; color: ${ink.white}; font-size: ${units(26)};
}
${plate('.phone .pill', 'tip')}
.phone .pill b { font-size: ${units(32)}; min-width: ${units(20)}; text-align: center; color: ${palette.honey.light}; }
.phone .video > .close { position: absolute; top: ${units(28)}; right: ${units(24)}; }

.phone .tab { position: absolute; left: 0; top: 46%; opacity: .8; }
.phone .tab button { ${picture('more')} min-width: 0; width: ${units(56)}; height: ${units(56)}; padding: 0; }
.phone .tools { width: ${units(660)}; text-align: left; }
.phone .tools > .close { position: absolute; top: ${units(-12)}; right: ${units(-12)}; }
.phone .row { display: flex; align-items: center; justify-content: space-between; min-height: ${units(64)}; color: ${ink.dark}; }
.phone .row input { appearance: none; cursor: pointer; width: ${units(104)}; height: ${units(52)}; margin: 0; ${picture('switch_off')} }
.phone .row input:checked { ${picture('switch_on')} }
.phone .row select {
  font: inherit; color: inherit; border: ${units(3)} solid ${palette.oat.deep}; border-radius: ${units(16)};
  padding: ${units(6)} ${units(14)}; background: ${palette.cream.shine};
}
.phone .log {
  height: ${units(532)}; overflow: auto; font-size: ${units(18)};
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
document.head.append(style);
