/** Badge for each activity with limited packs (限购礼包), shown while a free pack or a daily reward is available. */
import { eFnId } from '../../../core/defs/eFnId';
import { DyLimitBuyGiftProxy } from '../../../model/limitBuyGift/DyLimitBuyGiftProxy';
import { ActivityOfferCtrl } from '../common/redpoint/ActivityOfferCtrl';

export const dyLimitBuyGiftCtrl = new ActivityOfferCtrl(
  eFnId.dyLimitBuyGift,
  () => DyLimitBuyGiftProxy.re,
  'DyLimitBuyGiftRP',
);
