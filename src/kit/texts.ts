import { i18nLabel } from '#cfw/i18nLabel';
import { type Color, has, Label, type NodeDescription, node, type Placement, RichText } from '#engine';
import { type TextStyle, type TextStyleName, textStyles } from './theme';

/** What a text says: the key of a text in the player's language, or the text itself. */
export type Caption = string | { key?: string; param?: string; text?: string };

export interface TextOptions extends Omit<Placement, 'size' | 'anchor'> {
  style?: TextStyleName;
  /** In place of the style's own. */
  color?: Color;
  outline?: Color | null;
  fontSize?: number;
  /** Within the box; a text without a box begins, is centred or ends at `x`. */
  align?: 'left' | 'center' | 'right';
  /** The text breaks at this width and grows downwards from `y`. */
  width?: number;
  /** The text breaks in a box of this size and shrinks until it fits. */
  size?: readonly [number, number];
  caption?: Caption;
}

const anchorX = { left: 0, center: 0.5, right: 1 } as const;

/** A text. Without a width or a size it stays on one line, however long it becomes. */
export const label = (name: string, options: TextOptions = {}): NodeDescription => text(Label, name, options);

/** A text with tags: `<color=#d93a2f>…</color>`, `<size=30>…</size>`, `<br/>`. */
export const richText = (name: string, options: TextOptions = {}): NodeDescription =>
  text(RichText, name, options);

function text(type: typeof Label, name: string, options: TextOptions): NodeDescription {
  const {
    style = 'body',
    color,
    outline,
    fontSize,
    align = 'center',
    width,
    size,
    caption,
    ...place
  } = options;
  const look: TextStyle = textStyles[style];
  const said = typeof caption === 'string' ? { key: caption } : caption;
  const hasBox = size !== undefined || width !== undefined;
  return node(
    name,
    {
      ...place,
      size: size ?? [width ?? 0, 0],
      anchor: [hasBox ? 0.5 : anchorX[align], width === undefined ? 0.5 : 1],
    },
    has(type, {
      ...look,
      color: color ?? look.color,
      outline: outline === undefined ? (look.outline ?? null) : outline,
      size: fontSize ?? look.size,
      align,
      fit: size ? 'shrink' : width === undefined ? 'grow' : 'wrap',
      text: said?.text ?? '',
    }),
    said?.key !== undefined && has(i18nLabel, { key: said.key, param: said.param ?? '' }),
  );
}
