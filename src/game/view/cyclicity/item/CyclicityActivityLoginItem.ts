/** List entry for a login reward of the lantern fair (走马灯会). The player can also buy the reward for a missed day. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import type { PointerEvent } from '../../../../engine';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { CyclicityActivityProxy } from '../../../../model/cyclicity/CyclicityActivityProxy';
import type { CyclicityActivityLoginRef } from '../../../../model/cyclicity/cyclicityTables';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { CyclicityRow } from './CyclicityRow';

/**
 * Weighs two counts against the row's day: the current day of the activity, and `loginDays`, the
 * days that the player has been credited with. Days up to `loginDays` are free, the day right
 * after it can be bought, and days beyond that have to wait. A tap follows the same order, and
 * both ways of getting the reward end in `claim`.
 */
export class CyclicityActivityLoginItem extends CyclicityRow {
  override $varName = 'CyclicityActivityLoginItem';
  private row!: CyclicityActivityLoginRef;

  setData(row: CyclicityActivityLoginRef) {
    this.row = row;
    const { days, desc, reward } = row;
    const { loginDays, loginReward } = CyclicityActivityProxy.re;
    const { isAhead } = this;
    const isClaimed = !isAhead && loginReward.includes(days);
    const canClaim = !isAhead && !isClaimed && days <= loginDays;
    // On day 5 with 2 login days, rows 1 and 2 are free unless already claimed, row 3 can be
    // bought, rows 4 and 5 are disabled, and row 6 is ahead. Row 6 isn't disabled, so that a tap
    // can tell the player which day to come back.
    this.draw({
      desc,
      reward,
      isClaimed,
      canClaim,
      done: Math.min(loginDays, days),
      target: days,
      button: isAhead ? Lang.t6 : canClaim ? Lang.p200 : Lang.p821,
      waits: isAhead || days > loginDays + 1,
      disabled: !isAhead && days > loginDays + 1,
    });
  }

  /** True if this reward is for a later day of the activity. */
  private get isAhead() {
    return this.row.days > TimerUtils.distanceStartTime(CyclicityActivityProxy.re.activity?.startTime ?? 0);
  }

  protected onTap(event: PointerEvent) {
    const { days } = this.row;
    const { loginDays, loginReward } = CyclicityActivityProxy.re;
    if (this.isAhead) return UIHelper.showTips(StringUtil.format(Lang.y84, days));
    if (loginReward.includes(days)) return;
    // Missed days are sold strictly in order. A purchase raises `loginDays`, which makes the next
    // missed day available.
    if (days <= loginDays) this.claim(false);
    else if (days === loginDays + 1) this.askForCost(event);
  }

  private askForCost(event: PointerEvent) {
    // The price is the first item described in `giftIcon`. Without one, the player is asked
    // nothing and no claim is sent.
    const [cost] = ItemUtils.design2itemList(CyclicityActivityProxy.re.activity?.giftIcon);
    if (!cost) return;
    // Whether the player can afford the price is checked after the confirmation, and a failed
    // check stops the claim. The tap event is handed on for that check.
    UIHelper.showConfirmView(
      `${Lang.p117}${cost.count}${cost.itemName}${Lang.y44}`,
      () => ItemUtils.checkAndShowConsumeEnoughWithLog([cost], event) && this.claim(true),
      null,
      NotifyName.DIAMOND_BUY,
      [Lang.p117, cost.getItemIcon(), `${cost.count}${Lang.y44}`],
    );
  }

  /**
   * `isLost` is true for a bought day and false for a free one; the command is the same for both.
   */
  private claim(isLost: boolean) {
    const { re } = CyclicityActivityProxy;
    void re.sendCyclicityActivityTakeLoginReward(re.activityId, this.row.days, isLost);
  }
}
