/**
 * Sample data with which `npm run shot` draws the screen of the newcomer pack (新手大礼) for players who can't buy the pack
 * yet, and for players who can.
 */
import { offerNewHandGift } from './support/newHandGift';

export const NewHandGiftView = () => offerNewHandGift(20);
export const NewHandGiftView$earned = () => offerNewHandGift();
