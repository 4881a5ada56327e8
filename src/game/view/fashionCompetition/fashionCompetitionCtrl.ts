/** Badges (red dots) of the fashion competition: for entering an outfit, voting, voting for friends, and rewards. */
import { eFnId } from '../../../core/defs/eFnId';
import { FashionCompetitionProxy } from '../../../model/fashionCompetition/FashionCompetitionProxy';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';

class CompetitionFn extends RPBaseFn<FashionCompetitionCtrl> {
  protected override onCheck() {
    const fc = FashionCompetitionProxy.re;
    const isOn = fc.isActivityTime();
    // A tap on the button for entering or for voting hides its badge until the next login. But the badge for voting
    // stays while the player has the maximum number of votes.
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

class FashionCompetitionCtrl extends RPFnCtrl {
  override readonly follows: Follows<FashionCompetitionCtrl> = { checkLikeFriend: ['FashionCompetitionFriendRank'] };
  protected readonly fn = new CompetitionFn(this, eFnId.FashionCompetition);

  checkRedPoint() {
    this.fn.throttle();
  }

  checkLikeFriend() {
    this.fn.checkFriends();
  }
}

export const fashionCompetitionCtrl = new FashionCompetitionCtrl();
