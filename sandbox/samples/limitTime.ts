/** The limited-time rewards, and the board of one. */
import { DyLimitTimeActivityProxy } from '../../src/model/limitTime/DyLimitTimeActivityProxy';

export const DyLimitTimeActivityDialog = () => undefined;
export const DyLimitTimeActivityRankDialog = () => {
  const [state] = DyLimitTimeActivityProxy.re.getDyLimitTimeActivityVO();
  return state && [state.rankType, state];
};
