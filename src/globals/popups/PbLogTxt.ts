import { BaseNode } from '#cfw/BaseNode';
import { Label } from '#engine';

/** Shows a line of the log on the label beside it. */
export class PbLogTxt extends BaseNode {
  reload(values: unknown): void {
    const { node } = this;
    const label = node.get(Label);
    if (Array.isArray(values) && label) label.text = values.map(textOf).join('');
  }
}

function textOf(value: unknown): string {
  try {
    const isPlain = ['string', 'number', 'boolean'].includes(typeof value);
    return `  ${isPlain ? value : JSON.stringify(value)}`;
  } catch {
    // Something that holds itself.
    return '';
  }
}
