/*
 * Describes one row of the mill's list: the good that goes in, an arrow, up to three that come
 * out, the speed-up button and a progress bar below. It holds layout alone; PbWorkShopTaskItem and
 * SpeedUp find their nodes by these names.
 */
import { Button, has, type NodeDescription } from '#engine';
import { adSign } from '#game/interface/popups/ads/adParts';
import { badge, bar, cell, frames, icon, label, picture, plate, redDot, row } from '#kit';
import { PbWorkShopTaskItem } from './PbWorkShopTaskItem';
import { SpeedUp } from './SpeedUp';

/**
 * Two lines with the gap of 8 take 376 of the list's 512, so both stay clear of the strip of 104
 * that can cover its foot.
 */
const [width, height] = [604, 184];
/**
 * The goods on the right stand 96 apart, which leaves 8 between slots. The last one ends at 114 +
 * 44 = 158, and the speed-up button begins at 226 - 67 = 159, so there is no room for a wider
 * slot.
 */
const slot = 88;

/** A good with its name and how much there is of it. */
const good = (index: number, x: number): NodeDescription =>
  plate(
    `bgIcons${index}`,
    { look: 'well', x, y: 34, size: [slot, slot] },
    icon(`sprIcons${index}`, { y: 2, size: [slot * 0.74, slot * 0.74] }),
    label(`txtCounts${index}`, { x: slot / 2 - 6, y: 14 - slot / 2, align: 'right', style: 'count' }),
    label(`txtNames${index}`, { y: -14 - slot / 2, size: [slot + 4, 26], style: 'small' }),
  );

/**
 * The time, the ad sign and the row of hammers share the lower half of the button and would
 * overlap if shown together.
 */
const speedUp = (): NodeDescription =>
  plate(
    'speedUp',
    { x: 226, y: 14, size: [134, 104] },
    has(SpeedUp, {
      sprfBtnState: frames('theme/button_yellow', 'theme/button_green'),
      enableSFrame: true,
      sframeValue: 10,
    }),
    has(Button, { click: 'onClickAddSpeed' }),
    label('txtASBtnState', { y: 24, size: [112, 34], style: 'light' }),
    label('txtASTime', { y: -14, style: 'light' }),
    adSign('adIcon', { y: -16, size: [48, 46] }),
    row(
      'nBtnAsHammer',
      { y: -14, size: [116, 40], gap: 0 },
      picture('', 'icons_new/hammer', { size: [34, 34] }),
      label('txtASHammerCnt', { style: 'count' }),
      label('txtASHammerConsume', { style: 'count' }),
    ),
  );

/** A line of the mill. */
export const lineCell = (): NodeDescription =>
  cell(
    PbWorkShopTaskItem,
    { size: [width, height], values: { enableSFrame: true, sframeValue: 10 } },
    good(0, -228),
    picture('', 'theme/right', { x: -152, y: 34, size: [40, 40] }),
    good(1, -78),
    good(2, 18),
    good(3, 114),
    speedUp(),
    badge('', { x: 20 - width / 2, y: height / 2 - 18, label: 'txtNumber' }),
    redDot('nRedDot', { x: -186, y: 76 }),
    label('txtState', { x: -228, y: -64, size: [112, 30], style: 'small' }),
    bar('sprProgress', { x: 16, y: -64, size: [360, 32], label: 'txtPercent1' }),
    label('txtDistime', { x: 226, y: -64, style: 'name' }),
  );
