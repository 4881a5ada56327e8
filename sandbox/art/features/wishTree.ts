/** Placeholder pictures for the wish tree (a prize draw for clothes), drawn by code. */
import { type Composed, is, item, type Pictures, word } from '../looks';

/**
 * An entry here wins over the rules in `kinds.ts`. Without its own, `wishingtree_bg_00.jpg` would
 * fall to the general `.jpg` rule, which gives a scene of the same size but without `night`.
 */
export const pictures: Pictures = {
  'ui/item': { 200044: item('许愿签', 96) },
  'ui/bg': {
    'wishingtree_bg_00.jpg': is('scene', 750, 1624, 'night'),
    'wishingtree_bg_01.jpg': is('scene', 750, 1624, 'garden'),
  },
  'ui/wishTree': {
    wishingtree_img_00: is('wishingTree', 560, 560),
    fontui_wishingtree_title_00: word('银愿树', 260, 90),
    fontui_wishingtree_title_01: word('钻愿树', 260, 90),
    fontui_wishingtree_txt_02: word('gold:心诚则灵', 260, 64),
    fontui_wishingtree_txt_03: word('gold:好运连连', 260, 64),
  },
};

/**
 * Each value takes the place of the `*`, as in `effect/wishTree/diamond/xys_zs.sk`.
 */
export const composed: Composed = { 'effect/wishTree/*.sk': ['diamond/xys_zs', 'silver/xys_ye'] };
