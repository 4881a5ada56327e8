/** The fashion competition's badges: to enter, to vote, to claim what votes brought, and to like a friend. */
import { eFnId } from '../../../core/defs/eFnId';
import { FashionCompetitionProxy } from '../../../model/fashionCompetition/FashionCompetitionProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';

class CompetitionFn extends RPBaseFn<FashionCompetitionCtrl> {
  protected override onCheck() {
    const fc = FashionCompetitionProxy.re;
    const isOn = fc.isActivityTime();
    // Entering is offered once a login; votes too, unless no more of them can come back.
    this.toggle(isOn && !fc.isJoinActivity() && fc.loginRpJoinShow, fc.getFcJoinBtnRpPath());
    const canVote = fc.canToLikeOther().can && fc.hasLikeCount();
    this.toggle(isOn && canVote && (fc.loginRpLikeShow || fc.isMaxLikeCount()), fc.getFcTakeLikeCanRpPath());
    this.toggle(isOn && fc.canTakeLikeReward(), fc.getFcTakeLikeRewardBtnRpPath());
    this.checkFriends();
    return true;
  }

  checkFriends() {
    const fc = FashionCompetitionProxy.re;
    const isWaiting = fc.getFriendRank().some(({ playerId }) => !fc.targetIsLike(playerId));
    this.toggle(fc.isActivityTime() && fc.canLikeFriend() && isWaiting, fc.getFcLikeFriendRpPath());
  }
}

class FashionCompetitionCtrl extends RPBaseCtrl {
  private readonly fn = new CompetitionFn(this, eFnId.FashionCompetition);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.FashionCompetition, () => this.checkRedPoint());
    wishes.uiSwitch?.set(eFnId.FashionCompetition, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.checkRedPoint();
  }

  checkRedPoint() {
    this.fn.throttle();
  }

  checkLikeFriend() {
    this.fn.checkFriends();
  }
}

export const fashionCompetitionCtrl = new FashionCompetitionCtrl();
