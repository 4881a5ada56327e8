/** Sample data for `npm run shot`, which draws the screens of the newcomer pack (新手大礼), locked and ready to buy. */
import { offerNewHandGift } from './support/newHandGift';

export const NewHandGiftView = () => offerNewHandGift(20);
export const NewHandGiftView$earned = () => offerNewHandGift();
