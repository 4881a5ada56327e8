/** Placeholder pictures for the benefit packs (packs of items that are sold for some days), drawn by code. */
import { is, item, type Pictures, tag } from '../looks';

export const pictures: Pictures = {
  'ui/limitBene': {
    banner: is('poster', 726, 210, 'street3:限时福利:gift+lanterns+cards'),
    first: item('牡丹', 56),
    second: item('荷花', 56),
    discount: tag('red:', 96, 38),
  },
};
