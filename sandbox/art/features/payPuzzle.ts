/**
 * Placeholder pictures for the payment puzzle (each daily payment adds a piece), drawn by code: the puzzles, and the
 * covers of their pieces.
 */
import { is, numbered, type Pictures, sign } from '../looks';

export const pictures: Pictures = {
  'ui/payPuzzle': {
    '1.jpg': is('poster', 630, 420, 'river:良辰:fireworks'),
    '2.jpg': is('poster', 630, 420, 'night:美景:lantern'),
    '461103.jpg': is('poster', 630, 420, 'garden:知己:companions'),
    ...numbered('lcpt_img_zz_0', 6, () => is('panel', 210, 210, 'dark')),
    ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((n) => [`lcpt_img_zz_0${n}_1`, is('panel', 210, 210, 'red')])),
    lock: sign('lock', 72),
    see: is('round', 76, 76, 'search'),
  },
};
