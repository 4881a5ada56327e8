/** Badges of the payment rewards (充值有礼), one for each activity, shown while the player can claim a reward. */
import { eFnId } from '../../../core/defs/eFnId';
import { DyRechargeActivityProxy } from '../../../model/rechargeActivity/DyRechargeActivityProxy';
import { ActivityOfferCtrl } from '../common/redpoint/ActivityOfferCtrl';

export const dyRechargeActivityCtrl = new ActivityOfferCtrl(
  eFnId.dyRechargeActivity,
  () => DyRechargeActivityProxy.re,
  'DyRechargeRP',
);
