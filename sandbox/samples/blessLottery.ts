/**
 * Sample data with which `npm run shot` draws the screens of the fortune teller, where players get a random fortune
 * each day.
 */
import { eItem } from '../../src/core/defs/eItem';
import { BlessLotteryMgr } from '../../src/model/blessLottery/BlessLotteryMgr';
import { BlessLotteryProxy } from '../../src/model/blessLottery/BlessLotteryProxy';
import { ItemVO } from '../../src/model/item/ItemVO';

/** Sets what the fortune teller has told the player today, and the rewards for it. */
function told() {
  BlessLotteryProxy.re.sendBlessLotteryInfo = async () => {};
  const rewards = [new ItemVO(eItem.DIAMONDS, 50), new ItemVO(eItem.GOLD, 180)];
  Object.assign(BlessLotteryMgr.it, { lotteryRefId: 102, buffRefId: 1, buffType: 1, dayTimes: 2, rewards });
}

export const BlessLotteryMainView = () => null;
export const BlessLotteryView = () => ({ type: 1 });
export const BlessLotteryResultView = () => told();
