/** The game's colours. Each ramp runs from what catches the light to the outline. */
export interface Ramp {
  shine: string;
  light: string;
  base: string;
  deep: string;
  edge: string;
}

const ramp = (shine: string, light: string, base: string, deep: string, edge: string): Ramp => ({
  shine,
  light,
  base,
  deep,
  edge,
});

export const palette = {
  /** Paper on which lists and texts stand. */
  cream: ramp('#fffdf5', '#fff6e2', '#fdeaca', '#efcf9f', '#b98a52'),
  /** Frames and furniture. */
  wood: ramp('#ffd79a', '#f2b76c', '#dd9548', '#b06a2c', '#6d3b18'),
  darkWood: ramp('#c98a56', '#a8683a', '#8a4f29', '#66371b', '#41210f'),
  /** Titles and the wood around the house. */
  spruce: ramp('#8fdcae', '#4fb486', '#2d8f6a', '#1d6a50', '#0f4235'),
  /** Go, buy, confirm. */
  leaf: ramp('#d9f98c', '#a4e052', '#6cc233', '#438f22', '#2a5f17'),
  /** Second choice, rewards. */
  honey: ramp('#fff3a6', '#ffd84d', '#ffb31f', '#d97d0d', '#8a4707'),
  /** Danger, badges. */
  tomato: ramp('#ffc0ac', '#ff8169', '#f0503f', '#b92f2b', '#741a1c'),
  /** Help and news. */
  sky: ramp('#c8f1ff', '#73cffa', '#35a4ec', '#1f74bd', '#124878'),
  berry: ramp('#f3d0ff', '#cf92f5', '#a45fe0', '#7439ad', '#45206e'),
  /** Neutral choices. */
  oat: ramp('#ffffff', '#fbf1de', '#ead6b4', '#bf9f72', '#7c5a34'),
  /** What can't be used now. */
  stone: ramp('#f4f2ee', '#d8d4cd', '#b9b3aa', '#8d867c', '#5c564e'),
} as const satisfies Record<string, Ramp>;

/** Colours of texts. */
export const ink = {
  /** On paper. */
  dark: '#6b3c1a',
  plain: '#866648',
  faint: '#a08059',
  good: '#3f8f1f',
  bad: '#d93a2f',
  /** On buttons and titles, with the ramp's edge as outline. */
  white: '#ffffff',
} as const;
