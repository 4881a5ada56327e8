/** The limited-time rewards, and the board of one. */
import { DyLimitTimeActivityProxy } from '../../src/model/limitTime/DyLimitTimeActivityProxy';
import { RankProxy } from '../../src/model/rank/RankProxy';

export const DyLimitTimeActivityDialog = () => undefined;
export const DyLimitTimeActivityRankDialog = async () => {
  const [state] = DyLimitTimeActivityProxy.re.getDyLimitTimeActivityVO();
  if (!state) return undefined;
  // The town is asked for at the first time: then the picture needn't wait.
  await RankProxy.re.send2203(state.rankType);
  return [state.rankType, state];
};
