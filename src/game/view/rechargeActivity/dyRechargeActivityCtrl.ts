/** A badge for each recharge activity: a reward can be claimed. */
import { eFnId } from '../../../core/defs/eFnId';
import { DyRechargeActivityProxy } from '../../../model/rechargeActivity/DyRechargeActivityProxy';
import { ActivityOfferCtrl } from '../common/redpoint/ActivityOfferCtrl';

export const dyRechargeActivityCtrl = new ActivityOfferCtrl(
  eFnId.dyRechargeActivity,
  () => DyRechargeActivityProxy.re,
  'DyRechargeRP',
);
