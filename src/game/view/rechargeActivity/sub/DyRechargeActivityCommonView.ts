/** Base class of the pages with payment rewards (充值有礼): the time left, and a list of the rewards. */
import { Lang } from '../../../../core/text/Lang';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { DyRechargeActivityCommonViewUI } from '../../../../gen/ui/ui/rechargeActivity/DyRechargeActivityCommonViewUI';
import { BaseActivityMediator } from '../../../../mg/view/common/BaseActivityMediator';
import type { DyRechargeActivityVO } from '../../../../model/rechargeActivity/DyRechargeActivityVO';
import { CmdEnumActivityType } from '../../../../runtime/net/protocol/enums';
import { countDown } from '../../common/countDown';
import { DyRechargeActivityCommonItem } from '../item/DyRechargeActivityCommonItem';

/**
 * Takes the activity from the arguments with which the page was opened, and builds one entry for
 * each of its tiers. First opening and reopening share `onReopen`, so both read the arguments
 * again and draw from them. The activity type picks the picture at the top.
 */
const { DailyRecharge, SignInRecharge } = CmdEnumActivityType;
const praises: Partial<Record<CmdEnumActivityType, string>> = {
  [DailyRecharge]: 'single/recharge/daily.png',
  [SignInRecharge]: 'single/recharge/signIn.png',
};

export abstract class DyRechargeActivityCommonView extends BaseActivityMediator<DyRechargeActivityCommonViewUI> {
  override readonly layout = DyRechargeActivityCommonViewUI;
  protected state: DyRechargeActivityVO | null = null;

  /**
   * Subclasses for another type must override this, or they show the picture for daily payments.
   */
  override getActivityType() {
    return DailyRecharge;
  }

  override getActivityId() {
    return this.state?.activityId ?? '';
  }

  override onInitUI() {
    this.view.imgDesc.skin = praises[this.getActivityType()] ?? '';
    this.view.lbCaption.text = Lang.y41;
    this.onReopen();
  }

  override onReopen() {
    this.state = this.getArgs<readonly [DyRechargeActivityVO]>()[0];
    this.show();
    // Payments are counted by day. While the activity lasts, the countdown therefore ends at midnight.
    const end = () => (this.state?.isGoing ? TimerUtils.getDayAfter(1) : 0);
    // The end is 0 once the activity is over or there is none, so no time until midnight is
    // counted then.
    countDown(this.view.lbCountdown, end, '', (left) => TimerUtils.leftTime(left, 'hh:mm:ss'));
  }

  protected show() {
    const { boxTiers } = this.view;
    // Entries are made anew instead of being filled again, because `setData` adds to their height.
    boxTiers.destroyChildren();
    for (const tier of this.state?.getListData() ?? []) {
      const row = new DyRechargeActivityCommonItem();
      // Filled before it is added, so the entry already has its final height in the box.
      row.setData(tier);
      boxTiers.addChild(row);
    }
  }
}
