/** Draws star splinters, which players collect in the observatory. Each kind has its own colours. */
import type { Dye } from '../../brush/palette';
import { shine, star, type Thing } from '../thingParts';

const shard =
  (deep: string, base: string, light: string): Thing =>
  (pen) => {
    const dye: Dye = { deep, base, light };
    star(pen, -5, 4, 36, dye);
    star(pen, 27, -27, 13, dye);
    shine(pen, 28, 22, 12);
  };

export const things = {
  peachShard: shard('#b23a6a', '#f28db2', '#ffe3ee'),
  dewShard: shard('#1f7a68', '#5fc9a8', '#dcfff0'),
  mapleShard: shard('#a5301a', '#f0703a', '#ffd9b0'),
  frostShard: shard('#5f86a8', '#b9dcf0', '#ffffff'),
  tideShard: shard('#1d4a92', '#4f8fe0', '#cfe6ff'),
  sandShard: shard('#8a5a24', '#d9a860', '#fff0cf'),
  milkyShard: shard('#56368f', '#9a78da', '#ebdcff'),
  fireflyShard: shard('#5a7a12', '#b4d83e', '#f7ffc4'),
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  peachShard: /桃花星芒/,
  dewShard: /荷露星芒/,
  mapleShard: /枫火星芒/,
  frostShard: /霜雪星芒/,
  tideShard: /潮月星芒/,
  sandShard: /流沙星芒/,
  milkyShard: /银河星芒/,
  fireflyShard: /萤火星芒/,
};
