/**
 * Sample data for `npm run shot`, which draws the screen where new players can buy the newcomer pack (新手大礼): still
 * locked, and ready to buy.
 */
import { offerNewHandGift } from './support/newHandGift';

export const NewHandGiftView = () => offerNewHandGift(20);
export const NewHandGiftView$earned = () => offerNewHandGift();
