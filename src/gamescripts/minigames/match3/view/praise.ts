import { build, type Node } from '#engine';
import { label } from '#kit';
import { xxl_eft_typeId } from '../OtherGameDefine';

const words = { [xxl_eft_typeId.good]: 'GOOD!', [xxl_eft_typeId.extra]: 'EXTRA!' };

/** Still small: it pops up. */
export function praiseWords(kind: xxl_eft_typeId): Node {
  const node = build(label('', { style: 'big', fontSize: 84, caption: { text: words[kind] } }));
  node.scale = 0.2;
  return node;
}
