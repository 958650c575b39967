/** A named animation of nodes: pictures in turn, and nodes that move, scale, turn and fade. */
export interface ClipDocument {
  name: string;
  /** Seconds of one pass. */
  length: number;
  loop?: boolean;
  /** The frames of a picture sequence: path of the picture and the second at which it appears. */
  pictures?: { at: number; path: string }[];
  /** A figure of the common bundle that moves in the node's place, and the animation that it plays. */
  figure?: { path: string; animation: string };
  /** What happens to nodes, by their path below the player's node ("" is that node itself). */
  tracks?: Record<string, ClipTrack[]>;
  /** Operations of components on the player's node, called when the pass reaches them. */
  calls?: { at: number; method: string }[];
}

export interface ClipTrack {
  property: 'x' | 'y' | 'scaleX' | 'scaleY' | 'angle' | 'opacity';
  /** Second, value and the way from the key before. */
  keys: {
    at: number;
    value: number;
    ease?: 'linear' | 'quadInOut' | 'cubicOut' | 'sineOut' | 'backOut' | 'step';
  }[];
}
