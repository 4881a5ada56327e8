/**
 * Badges (red dots) for recruiting (伙伴招募), where players draw talents (staff members). Shown for a free draw, enough
 * tickets or points for ten draws, or a free slot in the wish list.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { CommonName } from '../../../model/common/CommonName';
import { TalentRecruitProxy } from '../../../model/talent/TalentRecruitProxy';
import { checkAgainAt } from '../../../redpoint/checkAgainAt';
import { type Follows, itemCount, savedKey } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';

/**
 * Works out the recruiting badges from `TalentRecruitProxy` and switches each of them on its own
 * path. `TalentRecruitCtrl` owns this check and lists the messages, saved keys and item counts
 * that call for a new one.
 */
class RecruitFn extends RPBaseFn {
  protected override onCheck() {
    const { re } = TalentRecruitProxy;
    this.owner.toggle(re.hasFreeLottery(), re.getTalentRecruitFreePath());
    // A draw becomes free again as time passes, without any message. So each kind of draw
    // schedules another check for its own time.
    for (const kind of [TalentRecruitProxy.TypeTicket, TalentRecruitProxy.TypePoint])
      checkAgainAt(re.getLotteryFreeTime(kind), 'talentRecruitCtrl.throttle');
    this.owner.toggle(!re.isSetAllWishList(), re.getTalentRecruitWishPath());
    this.owner.toggle(re.hasTenTicket(), re.getTalentRecruitTenTicketPath());
    this.owner.toggle(re.hasTenPoint(), re.getTalentRecruitTenPointPath());
    return true;
  }
}

class TalentRecruitCtrl extends RPFnCtrl {
  /**
   * Tickets and points are listed because the badges for ten draws depend on them. If `onCheck`
   * gets a new condition, its source belongs here too, or the badge stays outdated until another
   * entry changes.
   */
  override readonly follows: Follows<TalentRecruitCtrl> = {
    throttle: [
      'WishListInfo',
      'WishListChange',
      'WishTreeInfo',
      'WishTree',
      savedKey(CommonName.TalentRecruit1),
      savedKey(CommonName.TalentRecruit2),
      itemCount(eItem.ZhaoMuQuan),
      itemCount(eItem.FriendNum),
    ],
  };
  protected readonly fn = new RecruitFn(this, eFnId.talentRecruit);
}

export const talentRecruitCtrl = new TalentRecruitCtrl();
