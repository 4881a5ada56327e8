/** Placeholder pictures for the design workshop (players make suits of clothes), drawn by code. */
import { is, numbered, type Pictures, sign } from '../looks';

export const pictures: Pictures = {
  'ui/designWorkshop': { done: is('seal', 100, 100, '成'), lock: sign('lock') },
  'single/designWorkshop': numbered('sjgf_pz_', 6, (n) => is('card', 340, 380, n)),
};
