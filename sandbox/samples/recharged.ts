/** Gifts around a recharge. */
import { offerNewHandGift } from './support/newHandGift';

export const NewHandGiftView = () => offerNewHandGift(20);
export const NewHandGiftView$earned = () => offerNewHandGift();
