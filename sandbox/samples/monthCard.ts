/**
 * Sample data with which `npm run shot` draws the screens of the monthly cards before they are bought, while they are
 * active, and when they are about to end. Each card gives players daily rewards.
 */
import { Day } from '../../src/core/defs/Constants';
import { eMonthCardType } from '../../src/core/defs/eMonthCardType';
import { eReceiveStatus } from '../../src/core/defs/eReceiveStatus';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { ActivityProxy } from '../../src/model/activity/ActivityProxy';
import { RechargeProxy } from '../../src/model/recharge/RechargeProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';

/** Gives the player a monthly card, and blocks the request for the cards, because the reply would replace this data. */
const hold = (card: eMonthCardType, days: number) => {
  const record = ActivityProxy.re.getMonthCard(card);
  const effectTime = BigInt(TimerUtils.serverTime - 20 * Day);
  Object.assign(record ?? {}, { status: eReceiveStatus.canReceive, days, effectTime, canTakeCulReward: true });
  ActivityProxy.re.sendMonthlyCardInfo = async () => ActivityProxy.re.sendNotification(CmdCode.MonthlyCardInfo);
};

export const MonthCardDialog = () => 0;
export const MonthCardDialog$two = () => 1;
export const MonthCardDialog$ending = () => {
  hold(eMonthCardType.gold, 28);
  return 1;
};
export const MonthCardDialog$life = () => {
  hold(eMonthCardType.life, -1);
  return 2;
};

export const MonthCardPushDialog = async () => {
  await RechargeProxy.re.requestRechargeProducts();
  return [eMonthCardType.silver];
};

export const MainlineMonthCardDialog$held = () => hold(eMonthCardType.gold, 30);
