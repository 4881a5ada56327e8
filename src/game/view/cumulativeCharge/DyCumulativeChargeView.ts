/**
 * Screen of the total payment rewards (累充豪礼), a timed activity: rewards for the sum of all payments while it is open.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import type { Reactions } from '../../../framework/Mediator';
import { DyCumulativeChargeViewUI } from '../../../gen/ui/ui/cumulativeCharge/DyCumulativeChargeViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { DyCumulativeChargeProxy } from '../../../model/cumulativeCharge/DyCumulativeChargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { DyCumulativeChargeItem } from './item/DyCumulativeChargeItem';

/**
 * Finds the current activity by its type, asks the server for the player's progress and lists the
 * reward tiers when the reply comes. If there is no such activity, the screen shows a tip and
 * closes without sending anything. The title and the time text are set at once, but the list is
 * filled only by `showTiers`, which runs again with each later reply, so a claimed reward shows up
 * once the server sends new progress. Each row carries the activity along with its tier, because
 * the list entry needs both to work out its state.
 */
export class DyCumulativeChargeView extends BaseActivityMediator<DyCumulativeChargeViewUI> {
  static override readonly NAME = 'DyCumulativeChargeView';
  static override readonly fnId = eFnId.DyCumulativeCharge;
  override readonly layout = DyCumulativeChargeViewUI;

  /**
   * Stays null if no activity was found. `getActivityId` then returns an empty text.
   */
  private activity: DynamicActivityVO | null = null;

  override getActivityType() {
    return CmdEnumActivityType.DyCumulativeCharge;
  }

  override getActivityId() {
    return this.activity?.activityId ?? '';
  }

  override onInitUI() {
    this.activity = DynamicActivityProxy.re.getActivityVO(this.getActivityType()) ?? null;
    if (!this.activity) {
      UIHelper.showTips(Lang.p510);
      this.destroy();
      return;
    }
    this.view.lbTitle.text = this.activity.title;
    this.view.lbTime.text = Lang.x244;
    DyCumulativeChargeProxy.re.sendDyCumulativeChargeInfo(this.activity.activityId);
  }

  protected override readonly reactions: Reactions = { [CmdCode.DyCumulativeChargeInfo]: () => this.showTiers() };

  private showTiers() {
    const { activity } = this;
    // A reply can only be drawn for an activity that was found when the screen opened.
    if (!activity) return;
    const rows = DyCumulativeChargeProxy.re.getListed(activity).map((tier) => ({ activity, tier }));
    GameUtil.setList(this.view.list, rows, DyCumulativeChargeItem);
  }
}
