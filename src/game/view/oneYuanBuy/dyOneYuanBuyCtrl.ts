/** Badges of the small daily packs (一元特惠): shown while a free pack can be claimed. */
import { eFnId } from '../../../core/defs/eFnId';
import { DyOneYuanBuyProxy } from '../../../model/oneYuanBuy/DyOneYuanBuyProxy';
import { ActivityOfferCtrl } from '../common/redpoint/ActivityOfferCtrl';

export const dyOneYuanBuyCtrl = new ActivityOfferCtrl(eFnId.dyOneYuanBuy, () => DyOneYuanBuyProxy.re, 'DyOneYuanBuyRP');
