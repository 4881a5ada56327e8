/**
 * Main rewards of the first-payment packs (首充豪礼): a suit in the first pack, and talents (staff members) in the others.
 */
import { suitsOfClothes } from './garments';

export const praisedSuit = suitsOfClothes[0];

/** Ids of the talents in the first-payment packs, by the number of the pack. */
export const praisedTalents: Record<number, number> = { 2: 900007, 3: 900018, 4: 900008 };
