import type { NodeDescription } from '#engine';
import { label, plate } from '#kit';

/** What a special tile has brought. */
export const extraSign = (text: string): NodeDescription =>
  plate(
    '',
    { look: 'bubble', size: [300, 84] },
    label('', { size: [270, 56], style: 'heading', caption: { text } }),
  );
