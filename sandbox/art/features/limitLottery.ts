/** Placeholder pictures for the magpie tree (a prize draw for clothes), drawn by code. */
import { is, item, type Pictures, word } from '../looks';

export const pictures: Pictures = {
  'ui/item': { 207012: item('玉佩', 96) },
  'ui/bg': { 'limitLottery.jpg': is('scene', 750, 1624, 'river') },
  'ui/limitLottery': {
    title: word('鹊桥许愿', 320, 84),
    tree: is('wishingTree', 620, 620, 'magpies'),
    prizes: is('feature', 96, 96, 'garment+star'),
    task: is('feature', 96, 96, 'form+jade'),
  },
};
