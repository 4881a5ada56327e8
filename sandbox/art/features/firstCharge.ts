/** Placeholder pictures for the first-payment packs (each player can buy them once), drawn by code. */
import { praisedSuit, praisedTalents } from '../../tables/support/firstOffer';
import { TalentRef } from '../../tables/talent';
import { is, type Pictures, word } from '../looks';

/** Names the main reward of a pack. */
const tip = (reward: string | undefined) => word(`gold:主推 ${reward}`, 300, 56);
const talentTip = (pack: number) => tip(TalentRef.find(({ talentId }) => talentId === praisedTalents[pack])?.name);

export const pictures: Pictures = {
  'ui/firstCharge': {
    sc_13: is('suit', 330, 820, `suit_${praisedSuit.id}`),
    sc_12: is('person', 330, 820, String(praisedTalents[2])),
    sc_15: is('person', 330, 820, String(praisedTalents[3])),
    sc_14: is('person', 330, 820, String(praisedTalents[4])),
    sc_16: is('person', 330, 820),
    'SC-4_1': tip(praisedSuit.name),
    'SC-4-2': talentTip(2),
    'SC-4-3': talentTip(3),
    'SC-4-4': talentTip(4),
    'SC-4-5': tip('名士'),
  },
};
