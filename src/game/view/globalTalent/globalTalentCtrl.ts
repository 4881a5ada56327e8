/**
 * Badges (red dots) of the famous talents (君山会), shown while the player can visit one of these characters or claim a
 * reward.
 */
import { EnumRp } from '../../../core/defs/EnumRp';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { GlobalTalentCityRefMgr } from '../../../model/globalTalent/config/GlobalTalentCityRefMgr';
import { GlobalTalentLevelRefMgr } from '../../../model/globalTalent/config/GlobalTalentLevelRefMgr';
import { GlobalTalentRefMgr } from '../../../model/globalTalent/config/GlobalTalentRefMgr';
import { GlobalTalentProxy } from '../../../model/globalTalent/GlobalTalentProxy';
import { RPGlobalTalentPath } from '../../../model/globalTalent/RPGlobalTalentPath';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { type Follows, itemCount } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RpRefMgr } from '../../../redpoint/RpRefMgr';

/**
 * Works out the badges again from current data when one of the followed messages arrives or the
 * number of postcards changes. A check first goes through the level rewards, because the badge of
 * a city depends on whether one is waiting there, and then looks for visits. Results are written
 * to paths in the badge tree, and the city screen and visit dialog attach their nodes to the same
 * paths.
 */
const { boxPath, cityPathSingle } = RPGlobalTalentPath;

class GlobalTalentFn extends RPBaseFn<GlobalTalentCtrl> {
  protected override onCheck() {
    const waiting = this.checkRewards();
    const cards = ItemProxy.re.getCount(eItem.POSTCARD);
    const cities = GlobalTalentCityRefMgr.it.getRefs().map(({ refId }) => ({ refId, canVisit: canVisit(refId) }));
    // This configured threshold applies to the feature's own toggle only. A city's badge needs
    // just one postcard, or none if a reward is waiting there.
    const isEnough = RpRefMgr.it.greaterEqual(cards, EnumRp.GlobalTalent);
    this.owner.toggle(isEnough && cities.some((city) => city.canVisit), this.prePath());
    for (const city of cities)
      this.owner.toggle(waiting.has(city.refId) || (cards > 0 && city.canVisit), cityPathSingle(city.refId));
    return true;
  }

  /** Updates the badges of all rewards, and returns the cities where a reward can be claimed. */
  private checkRewards() {
    const waiting = new Set<number>();
    const levels = GlobalTalentLevelRefMgr.it.getRefs();
    for (const { refId, levelVO, rewardLevels } of GlobalTalentProxy.re.getTalentList()) {
      const city = GlobalTalentRefMgr.it.getGlobalTalentRefById(refId)?.cityRefId ?? 0;
      // Without a city there is no path for the reward's badge, so the talent is skipped.
      if (city <= 0) continue;
      for (const { refId: level } of levels.filter((row) => row.talentRefId === refId)) {
        // Level 1 has no reward. For a talent at level 3 that has claimed [2], level 2 is off, 3
        // is on, and 4 is off as not yet reached.
        const isOn = level > 1 && !rewardLevels.includes(level) && (levelVO?.level ?? 0) >= level;
        // Toggled when off as well, or a badge would stay on after its reward is claimed.
        this.owner.toggle(isOn, boxPath(city, refId, level));
        if (isOn) waiting.add(city);
      }
    }
    return waiting;
  }
}

/**
 * One talent with a visit left is enough. A locked talent has no record and counts as 0.
 */
const canVisit = (cityRefId: number) =>
  GlobalTalentRefMgr.it
    .getGlobalTalentRefByCity(cityRefId)
    .some(({ talentRefId }) => (GlobalTalentProxy.re.getTalent(talentRefId)?.giftVO?.giftCount ?? 0) > 0);

class GlobalTalentCtrl extends RPFnCtrl {
  override readonly follows: Follows<GlobalTalentCtrl> = {
    throttle: [
      'GlobalTalentList',
      'GlobalTalentGift',
      'GlobalTalentUnlockBc',
      'GlobalTalentBuyGiftStrength',
      itemCount(eItem.POSTCARD),
    ],
  };
  protected readonly fn = new GlobalTalentFn(this, eFnId.globalTalent);
}

export const globalTalentCtrl = new GlobalTalentCtrl();
