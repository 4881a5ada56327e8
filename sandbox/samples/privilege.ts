/** The privilege cards. */
import { PrivilegeProxy } from '../../src/model/privilege/PrivilegeProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';

const hold = (dailyReward: boolean) => () => {
  Object.assign(PrivilegeProxy.re.getInfo(1) ?? {}, { buy: true, dailyReward });
  PrivilegeProxy.re.sendNotification(CmdCode.PrivilegeCardInfo);
  return 0;
};

export const PrivilegeView = () => 0;
export const PrivilegeView$ready = hold(false);
export const PrivilegeView$claimed = hold(true);
