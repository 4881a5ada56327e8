/**
 * Badges of cross-server item contests (三城品茗), where players use items to score. A badge is shown while the player can
 * get an item for free or for coins, or claim a reward for a rank.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { KfLimitRankProxy } from '../../../model/consumeRank/KfLimitRankProxy';
import { serversRanks } from '../../../model/consumeRank/serversConsumeRankEntry';
import { activityEnd, type Follows } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

const { kfLimitRankActivity } = CmdEnumActivityType;

class KfLimitRankCtrl extends RPBaseCtrl {
  override readonly follows: Follows<KfLimitRankCtrl> = {
    updateActivityIdRed: ['KfLimitScoreRank'],
    putOut: [activityEnd(kfLimitRankActivity)],
  };

  override init() {
    this.throttle();
  }

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.kfLimitRank1, () => this.throttle());
    return wishes;
  }

  throttle() {
    this.checUpdateRed();
  }

  checUpdateRed() {
    for (const activity of DynamicActivityProxy.re.getActivityVOs(kfLimitRankActivity))
      this.updateActivityRed(activity);
  }

  /**
   * Called when a contest closes: its unclaimed rewards are sent by mail, so its badge has to disappear. Hides the
   * badges of all contests, then shows those of open contests again.
   */
  putOut() {
    for (const fnId of serversRanks) this.toggle(false, RPPathMgr.prePath(fnId));
    this.checUpdateRed();
  }

  updateActivityIdRed(activityId: string) {
    const activity = DynamicActivityProxy.re.getActivityVOById(activityId);
    if (activity?.activityType === kfLimitRankActivity) this.updateActivityRed(activity);
  }

  private updateActivityRed(activity: DynamicActivityVO) {
    const { re } = KfLimitRankProxy;
    const { activityId } = activity;
    const isOn = re.hasItemRed(activityId) || re.hasServerRankRed(activityId) || re.hasRankRewardRed(activityId);
    for (const { functionOpenId } of activity.rows('kfLimitRankTypeRef'))
      this.toggle(isOn, RPPathMgr.prePath(functionOpenId));
  }
}

export const kfLimitRankCtrl = new KfLimitRankCtrl();
