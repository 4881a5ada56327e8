/**
 * List entry for a daily reward at the lantern fair (走马灯会). Players pay once, and get one of these rewards every day.
 */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { CyclicityActivityProxy } from '../../../../model/cyclicity/CyclicityActivityProxy';
import type { CyclicityActivityInvestmentRef } from '../../../../model/cyclicity/cyclicityTables';
import { invest, investmentProduct } from '../invest';
import { CyclicityRow } from './CyclicityRow';

/**
 * Compares the row's `refId`, which serves as a day number, with the current day of the activity.
 * An entry can be ahead, claimable, claimed, or not paid for, and `setData` draws it accordingly.
 * Until the investment is bought, a tap starts the purchase; after that it claims the reward or
 * tells the player to wait.
 */
export class CyclicityActivityInvestmentItem extends CyclicityRow {
  override $varName = 'CyclicityActivityInvestmentItem';
  private row!: CyclicityActivityInvestmentRef;

  /**
   * Day of the activity, which is 1 on its first day.
   */
  private get day() {
    return TimerUtils.distanceStartTime(CyclicityActivityProxy.re.activity?.startTime ?? 0);
  }

  setData(row: CyclicityActivityInvestmentRef) {
    this.row = row;
    const { refId, desc, reward } = row;
    const { buyInvestment, investmentReward } = CyclicityActivityProxy.re;
    const isAhead = refId > this.day;
    const isClaimed = !isAhead && investmentReward.includes(refId);
    // Entries of past days stay claimable: on day 3 a buyer can take 1, 2 and 3, while 4 waits.
    // `Math.min` caps the progress, so entry 2 shows 2 of 2 and entry 5 shows 3 of 5.
    this.draw({
      desc,
      reward,
      isClaimed,
      canClaim: buyInvestment && !isAhead && !isClaimed,
      done: Math.min(this.day, refId),
      target: refId,
      waits: isAhead,
      button: isAhead ? Lang.t6 : buyInvestment ? Lang.p200 : Lang.p625,
    });
  }

  protected onTap() {
    const { re } = CyclicityActivityProxy;
    const { refId } = this.row;
    if ((re.activity?.getSurplusTime ?? 0) <= 0) return UIHelper.showTips(Lang.p510);
    // Comes before the check of the day, so an entry for a later day can start the purchase too.
    // Without a product to sell, the tap does nothing.
    if (!re.buyInvestment) return investmentProduct() && invest();
    if (refId > this.day) return UIHelper.showTips(StringUtil.format(Lang.y47, GameUtil.numberToChinese(refId)));
    void re.sendCyclicityActivityTakeInvestmentReward(refId);
  }
}
