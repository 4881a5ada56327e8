/** Placeholder pictures for the clothing activities (players do tasks to get a suit of clothes), drawn by code. */
import { is, numbered, type Pictures, word } from '../looks';

export const pictures: Pictures = {
  'ui/dynamicActivity/normalClothing': {
    shelf: is('button', 612, 24, 'red'),
    task: is('feature', 88, 88, 'form'),
    shop: is('feature', 88, 88, 'shop'),
    gift: is('feature', 88, 88, 'gift'),
    use: is('feature', 88, 88, 'letter+blossom'),
    // Frames around garments. The number in the name is the garment's quality minus 1.
    ...numbered('fzhdtymb_07_0', 6, (n) => is('cell', 112, 112, String(Number(n) + 1))),
    title_guyu: word('谷雨采新', 300, 64),
    title_bailu: word('白露重逢', 300, 64),
    title_dongzhi: word('冬至重逢', 300, 64),
    suit_guyu: word('谷雨', 120, 60),
    suit_bailu: word('白露', 120, 60),
    suit_dongzhi: word('冬至', 120, 60),
  },
};
