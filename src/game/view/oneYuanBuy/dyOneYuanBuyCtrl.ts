/** A badge for each one-yuan buy activity: a free pack waits. */
import { eFnId } from '../../../core/defs/eFnId';
import { DyOneYuanBuyProxy } from '../../../model/oneYuanBuy/DyOneYuanBuyProxy';
import { ActivityOfferCtrl } from '../common/redpoint/ActivityOfferCtrl';

export const dyOneYuanBuyCtrl = new ActivityOfferCtrl(eFnId.dyOneYuanBuy, () => DyOneYuanBuyProxy.re, 'DyOneYuanBuyRP');
