/**
 * List entry for a weekend reward (周末有礼). Players can claim it on its day; before that, it shows how many days are
 * left.
 */
import { Lang } from '../../../../core/text/Lang';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent } from '../../../../engine';
import { WelfareWeekendItemUI } from '../../../../gen/ui/ui/welfare/item/WelfareWeekendItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { daysUntil } from '../../../../model/welfare/rewardTimes';
import type { WeekendRewardRef } from '../../../../model/welfare/WeekendRewardRefMgr';
import { WelfareProxy } from '../../../../model/welfare/WelfareProxy';
import { showItems } from '../../luckyCat/showItems';

/**
 * Shows one weekend reward as waiting, claimable or taken, and sends the claim for it. setData
 * stores sort, which claim later sends as the reward's id, and derives the three looks from the
 * days left and the ids in WelfareProxy.
 */
export class WelfareWeekendItem extends WelfareWeekendItemUI {
  private sort = 0;

  constructor() {
    super();
    this.btnGet.on(NodeEvent.Tap, this, this.claim);
  }

  setData({ sort, reward }: WeekendRewardRef) {
    this.sort = sort;
    this.lbTitle.text = sort === 1 ? Lang.p828 : sort === 2 ? Lang.p829 : Lang.p830;
    showItems(this.listReward, ItemUtils.design2itemList(reward));
    const days = daysUntil(sort, TimerUtils.getNowTimeWeek(TimerUtils.serverTime));
    // A listed id counts as taken only on the reward's own day. While days is 2, the entry shows
    // the wait text even if its sort is in the list.
    const isTaken = !days && WelfareProxy.re.weekendRewardId.includes(sort);
    this.imgTaken.visible = isTaken;
    this.imgRed.visible = !days && !isTaken;
    this.btnGet.visible = !isTaken;
    // While days remain, the button stays visible but gray and disabled, and the red mark is off.
    this.btnGet.disabled = this.btnGet.gray = days > 0;
    this.lbWait.text = days ? days + Lang.p831 : '';
  }

  private claim() {
    WelfareProxy.re.requestWeekendRewardTakeReqMsg(this.sort);
  }
}
