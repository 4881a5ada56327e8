/** Badges of limited packs (限购礼包), one for each activity: the player can take a free pack or claim a daily reward. */
import { eFnId } from '../../../core/defs/eFnId';
import { DyLimitBuyGiftProxy } from '../../../model/limitBuyGift/DyLimitBuyGiftProxy';
import { ActivityOfferCtrl } from '../common/redpoint/ActivityOfferCtrl';

export const dyLimitBuyGiftCtrl = new ActivityOfferCtrl(
  eFnId.dyLimitBuyGift,
  () => DyLimitBuyGiftProxy.re,
  'DyLimitBuyGiftRP',
);
