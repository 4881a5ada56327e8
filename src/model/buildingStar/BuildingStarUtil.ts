/** What the clock and her fame say of the stars, for screens and badges. */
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

  /** A level that she has reached still holds its reward. */
  static isRewardCoffee() {
    const { popularityLevel, levelRewardRefIds } = BuildingStarNewProxy.re.getBuildingNewStarMainVO();
    return BuildingStarLevelRefMgr.it
      .getBuildingStarLevelRefs()
      .some(({ refId }) => refId <= popularityLevel && !levelRewardRefIds.includes(refId));
  }
}
