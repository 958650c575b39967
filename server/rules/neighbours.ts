import { nicknames } from '#content/names/nicknames';

/** A made-up player on the rank boards. */
export interface Neighbour {
  nickname: string;
  headimgurl: string;
  /** How good this one is, 1 for the very best. */
  share: number;
  /** When this one plays, as a share of the day or week. */
  moment: number;
}

const COUNT = 60;
/** What each one reaches of the one before. */
const STEP = 0.92;
const HEADS = 20;

/** The neighbours of one board, the best first: always the same ones for the same name. */
export function neighboursOf(board: string): Neighbour[] {
  const draw = drawsFor(board);
  const pick = (words: string[]) => words[Math.floor(draw() * words.length)] ?? '';
  const firsts = nicknames.Items.map(({ firstname }) => firstname).filter(Boolean);
  const lasts = nicknames.Items.map(({ lastname }) => lastname).filter(Boolean);
  return Array.from({ length: COUNT }, (_, place) => {
    const head = Math.floor(draw() * HEADS);
    return {
      nickname: pick(firsts) + pick(lasts),
      headimgurl: `default:icon_morentouxiang${head || ''}`,
      share: STEP ** (place + draw()),
      moment: draw(),
    };
  });
}

/** An endless row of draws that follows from a text. */
function drawsFor(text: string): () => number {
  let state = 0;
  for (const sign of text) state = Math.imul(state ^ sign.codePointAt(0)!, 0x01000193);
  return () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return state / 2 ** 32;
  };
}
