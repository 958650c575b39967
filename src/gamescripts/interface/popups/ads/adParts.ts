import { type Content, has, type NodeDescription, node, type Placement, Sprite } from '#engine';
import { type ButtonOptions, button, label, picture } from '#kit';
import { AdBtnSprite } from './AdBtnSprite';
import { AdTickCom } from './AdTickCom';

/** The tickets that a video may cost instead. The code fills it with `freshTick`. */
export const adTicket = (name: string, place: Placement = {}): NodeDescription =>
  node(
    name,
    { ...place, size: [140, 40] },
    has(AdTickCom),
    picture('icon', 'icons_new/skip_ticket', { x: -52, size: [44, 44] }),
    label('lblTicket', { size: [140, 40], style: 'name' }),
  );

/** The sign of a video, which `freshBtn` draws. */
export const adSign = (name: string, place: Placement = {}): NodeDescription =>
  node(name, { size: [48, 46], ...place }, has(Sprite), has(AdBtnSprite));

/** A button that costs a video. `sign` names the part that is an `AdBtnSprite`. */
export function videoButton(
  name: string,
  { sign, ...options }: ButtonOptions & { sign: string },
  ...contents: Content[]
): NodeDescription {
  const [width, height] = options.size ?? [220, 80];
  const side = Math.round(height * 0.6);
  // The caption takes the room that the sign leaves.
  const { caption, label: labelName, ...look } = options;
  return button(
    name,
    { color: 'blue', ...look, size: [width, height] },
    adSign(sign, { x: side / 2 + 18 - width / 2, y: 4, size: [side, side] }),
    label(labelName ?? '', {
      x: side / 2 + 4,
      y: 4,
      size: [width - side - 44, height - 18],
      style: 'light',
      fontSize: height < 74 ? 25 : 30,
      caption,
    }),
    ...contents,
  );
}
