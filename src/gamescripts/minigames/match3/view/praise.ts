/*
 * Builds a large caption for one of two kinds of praise and returns it unattached at a fifth of
 * its size, so the caller has to add it and make it grow.
 */
import { build, type Node } from '#engine';
import { xxl_eft_typeId } from '#game/minigames/match3/OtherGameDefine';
import { label } from '#kit';

const words = { [xxl_eft_typeId.good]: 'GOOD!', [xxl_eft_typeId.extra]: 'EXTRA!' };

/** Still small: it pops up. */
export function praiseWords(kind: xxl_eft_typeId): Node {
  const node = build(label('', { style: 'big', fontSize: 84, caption: { text: words[kind] } }));
  node.scale = 0.2;
  return node;
}
