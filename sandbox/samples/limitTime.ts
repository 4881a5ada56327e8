/**
 * Sample data with which `npm run shot` draws the dialogs for limited-time goals, where players claim rewards for what
 * they gain or spend within some days.
 */
import { DyLimitTimeActivityProxy } from '../../src/model/limitTime/DyLimitTimeActivityProxy';
import { RankProxy } from '../../src/model/rank/RankProxy';

export const DyLimitTimeActivityDialog = () => undefined;
export const DyLimitTimeActivityRankDialog = async () => {
  const [state] = DyLimitTimeActivityProxy.re.getDyLimitTimeActivityVO();
  if (!state) return undefined;
  // Loads the leaderboard before the dialog opens, because the server needs some time for the first request.
  await RankProxy.re.send2203(state.rankType);
  return [state.rankType, state];
};
