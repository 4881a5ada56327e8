/**
 * Sample data with which `npm run shot` draws the screens of the privilege cards. Players buy a card once for daily
 * rewards and lasting bonuses.
 */
import { PrivilegeProxy } from '../../src/model/privilege/PrivilegeProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';

/**
 * Gives the player the first privilege card. `dailyReward` is true if the card's reward for today is already claimed.
 */
const hold = (dailyReward: boolean) => () => {
  Object.assign(PrivilegeProxy.re.getInfo(1) ?? {}, { buy: true, dailyReward });
  PrivilegeProxy.re.sendNotification(CmdCode.PrivilegeCardInfo);
  return 0;
};

export const PrivilegeView = () => 0;
export const PrivilegeView$ready = hold(false);
export const PrivilegeView$claimed = hold(true);
