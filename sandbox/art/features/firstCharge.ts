/** Placeholder pictures for the first-payment packs (each player can buy them once), drawn by code. */
import { praisedSuit, praisedTalents } from '../../tables/support/firstOffer';
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/firstCharge': {
    sc_13: is('suit', 330, 820, `suit_${praisedSuit.id}`),
    sc_12: is('person', 330, 820, String(praisedTalents[2])),
    sc_15: is('person', 330, 820, String(praisedTalents[3])),
    sc_14: is('person', 330, 820, String(praisedTalents[4])),
    sc_16: is('person', 330, 820),
  },
};
