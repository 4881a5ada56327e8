/** A badge for each limit-buy gift activity: a pack or a daily reward can be taken for nothing. */
import { eFnId } from '../../../core/defs/eFnId';
import { DyLimitBuyGiftProxy } from '../../../model/limitBuyGift/DyLimitBuyGiftProxy';
import { ActivityOfferCtrl } from '../common/redpoint/ActivityOfferCtrl';

export const dyLimitBuyGiftCtrl = new ActivityOfferCtrl(
  eFnId.dyLimitBuyGift,
  () => DyLimitBuyGiftProxy.re,
  'DyLimitBuyGiftRP',
);
