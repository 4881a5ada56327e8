/** What the tiers of the first-charge offer are praised with; their pictures show it. */
import { suitsOfClothes } from './garments';

export const praisedSuit = suitsOfClothes[0];

/** The talents of the dearer tiers, by tier. */
export const praisedTalents: Record<number, number> = { 2: 900007, 3: 900018, 4: 900008 };
