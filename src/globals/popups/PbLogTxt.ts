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

/** Nothing for a value that JSON doesn't know, or that holds itself. */
function textOf(value: unknown): string {
  try {
    const isPlain = ['string', 'number', 'boolean'].includes(typeof value);
    const text = isPlain ? value : JSON.stringify(value);
    return text === undefined ? '' : `  ${text}`;
  } catch {
    return '';
  }
}
