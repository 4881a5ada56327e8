/** Placeholder pictures for the triggered packs (offered briefly, for example after a lost battle), drawn by code. */
import { is, type Pictures, word } from '../looks';

export const pictures: Pictures = {
  'ui/limitGift': {
    icon: is('feature', 96, 96, 'gift+hourglass'),
  },
  'single/limitGift': {
    back: is('scene', 638, 300, 'garden'),
    ribbon: is('ribbon', 310, 84),
    figure: is('bust', 360, 500, '900034'),
    heading: word('gold:及时好礼', 330, 110),
    boat: is('bust', 360, 500, '900025'),
    boatHeading: word('gold:画舫之约', 330, 110),
  },
};
