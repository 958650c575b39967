import { UICusTouch } from '#cfw/UICusTouch';
import { type Content, has, type NodeDescription, node } from '#engine';
import type { Box } from '#kit';

/** A place to tap, on which a drag can begin as well. Of several under one finger the one of the highest priority acts. */
export const tapArea = (name: string, place: Box, priority = 1, ...contents: Content[]): NodeDescription =>
  node(name, place, has(UICusTouch, { swallow: false, clickD: true, priority }), ...contents);
