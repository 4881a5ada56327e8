/**
 * Sample data with which `npm run shot` draws the screens of the token contest, where players score with tokens and
 * spin a prize wheel.
 */
import { TabArgs } from '../../src/mg/view/common/TabArgs';
import { ActivityRankProxy } from '../../src/model/forwardRank/ActivityRankProxy';
import { DynamicLotteryTimes } from '../../src/runtime/net/protocol/enums';

/** Loads the contest and its leaderboard, and spins the prize wheel ten times if the player hasn't done so yet. */
async function run() {
  const { re } = ActivityRankProxy;
  await re.sendForwardRankInfo();
  if (!re.getlotteryInfo()?.totalCount) await re.sendForwardRankLottery(DynamicLotteryTimes.TEN_TIMES);
  await re.sendForwardRank();
}

const page = (tabIndex: number) => async () => {
  await run();
  return TabArgs.create({ tabIndex });
};

export const ActivityRankMain = page(0);
export const ActivityRankMain$turn = page(1);
export const ActivityRankMain$sale = page(2);
export const ActivityRankMain$gift = page(3);
export const ActivityRankMain$pay = page(4);
export const ActivityRankMain$cost = page(5);
export const ActivityRankMain$discount = page(6);

export const DialogRank = () => run();
export const DialogMy = () => run();
export const DialogMsg = () => run();
export const TurnRewardDialog = () => run();
