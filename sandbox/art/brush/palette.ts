/** Colours of the placeholder pictures: red lacquer, gold, ink, rice paper, and colours for cloth. */
export const lacquer = { deep: '#561310', dark: '#74190f', base: '#96261a', bright: '#bd3c27', light: '#dc6b47' };
export const gold = { deep: '#7d4f1a', dark: '#a87328', base: '#cf9f48', light: '#efd28a', pale: '#fdf1c9' };
export const ink = { deep: '#201a1b', base: '#3b2e2b', soft: '#6d584b', wash: '#a3907d' };
export const paper = { light: '#fffaee', base: '#f8eedb', shade: '#ecdcbe', edge: '#cfb58a' };

export const jade = { deep: '#27594c', base: '#4c8c79', light: '#a5cfbd' };
export const indigo = { deep: '#22354f', base: '#3f6187', light: '#a8c2d6' };
export const plum = { deep: '#512744', base: '#894a73', light: '#d3a5c4' };
export const peach = { deep: '#a8504a', base: '#e3968a', light: '#f8d4c8' };
export const amber = { deep: '#8d4413', base: '#dd8431', light: '#f9c77c' };
export const silver = { deep: '#6d6a68', base: '#a9a5a0', light: '#e4e0d8' };

/** Three shades of one colour: for shadows, for the surface itself, and for the light on it. */
export interface Dye {
  deep: string;
  base: string;
  light: string;
}

export const dyes: readonly Dye[] = [
  { deep: lacquer.dark, base: lacquer.bright, light: '#eb9a7e' },
  jade,
  indigo,
  plum,
  peach,
  amber,
  { deep: '#8a7444', base: '#d9c48c', light: '#f7ebc8' },
  { deep: '#5a6f48', base: '#93aa72', light: '#d4e0b6' },
  { deep: '#56688e', base: '#9db1d6', light: '#dfe8f7' },
  { deep: '#95868a', base: '#e9dedb', light: '#ffffff' },
];

/**
 * Background colours of items, by quality: one for items without a quality, then green, blue, purple, orange, red, rose
 * and teal.
 */
export const qualities: readonly Dye[] = [
  { deep: '#b9a88a', base: '#dccdb0', light: '#efe5cf' },
  { deep: '#35714f', base: '#74ad83', light: '#d3ebcf' },
  { deep: '#2d5684', base: '#6f9fcb', light: '#d2e5f3' },
  { deep: '#63357c', base: '#a978bd', light: '#ead3ef' },
  { deep: '#a34f12', base: '#e69a45', light: '#fbe0ac' },
  { deep: '#8a1c1a', base: '#d65a45', light: '#f8c6ad' },
  { deep: '#a02a63', base: '#e77fa9', light: '#fbd3e2' },
  { deep: '#1f6d70', base: '#5fbfbd', light: '#cdf0ea' },
];
