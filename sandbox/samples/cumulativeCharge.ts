/**
 * Sample data with which `npm run shot` draws the screens where players claim rewards for the total of their payments
 * during an activity.
 */
import { DynamicActivityProxy } from '../../src/model/activity/DynamicActivityProxy';
import { DyCumulativeChargeProxy } from '../../src/model/cumulativeCharge/DyCumulativeChargeProxy';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';

export const DyCumulativeChargeView = () => {};

/** Shows one reward to claim, one that is claimed, and one that needs more payments. */
export const DyCumulativeChargeView$claiming = () => {
  const { re } = DyCumulativeChargeProxy;
  const { activityId = '' } = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.DyCumulativeCharge) ?? {};
  re.sendDyCumulativeChargeInfo = async () => {
    Object.assign(re.getDyCumulativeChargeInfo(activityId) ?? {}, { chargeVipExp: 360, chargeReward: [1] });
    setTimeout(() => re.sendNotification('6160'));
  };
};
