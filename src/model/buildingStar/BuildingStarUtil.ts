/**
 * Checks whether auditions or a theatre play take place in the star tower now, and whether the player can claim a
 * reward for fame.
 */
import { TimerUtils } from '../../core/util/TimerUtils';
import { BuildingStarLevelRefMgr } from './BuildingStarLevelRefMgr';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { AUDITION, BuildingStarNewTimeRefMgr, PLAY } from './BuildingStarNewTimeRefMgr';

const isWithin = (refId: number) => {
  const { start, end } = BuildingStarNewTimeRefMgr.it.windowOf(refId);
  const now = TimerUtils.serverTime;
  return start <= now && now < end;
};

export class BuildingStarUtil {
  static isPlayPKTime() {
    return isWithin(AUDITION);
  }

  static isPlayTime() {
    return isWithin(PLAY);
  }

  /** Returns true if the player can claim the reward of a fame level. */
  static isRewardCoffee() {
    const { popularityLevel, levelRewardRefIds } = BuildingStarNewProxy.re.getBuildingNewStarMainVO();
    return BuildingStarLevelRefMgr.it
      .getBuildingStarLevelRefs()
      .some(({ refId }) => refId <= popularityLevel && !levelRewardRefIds.includes(refId));
  }
}
