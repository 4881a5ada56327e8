/** List entry for a product to develop, with the rewards for each payment of coins and for the finished product. */
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { ListItemUI } from '../../../../gen/ui/ui/investment/item/ListItemUI';
import type { InvestmentInfoVO } from '../../../../model/investment/InvestmentInfoVO';
import { InvestmentProxy } from '../../../../model/investment/InvestmentProxy';
import { InvestmentUtils } from '../../../../model/investment/InvestmentUtils';
import { listGoods } from '../../item/item/listGoods';

/**
 * `setData` fills the card and both reward lists, and keeps the id of the product. A tap on the
 * button runs `begin`, which sends that id once the checks have passed, so `setData` has to come
 * first.
 */
export class ListItem extends ListItemUI {
  override $varName = 'ListItem';
  private uniqueId = 0;

  constructor() {
    super();
    this.btn.on(NodeEvent.Tap, this, this.begin);
  }

  setData({ baseInfo }: InvestmentInfoVO) {
    const { investmentRewardRef, investmentOrder, uniqueId } = baseInfo;
    this.uniqueId = uniqueId;
    this.viewCard.setData(baseInfo);
    // The reward for a single payment depends on the type of product and on its quality,
    // `investmentOrder`. It goes to `uiReward`, and the reward for the finished product to
    // `uiReward1`.
    const once = InvestmentUtils.getItemReward(investmentRewardRef?.onceReward, investmentOrder);
    listGoods(this.uiReward, once);
    listGoods(this.uiReward1, InvestmentUtils.rewardsOf(baseInfo));
  }

  private begin(event: PointerEvent) {
    // The order of the checks matters, as `||` skips the second one if the first fails. The
    // request is sent only if both return true.
    if (!InvestmentUtils.checkTipsRoom() || !InvestmentUtils.checkTipsCounts(event)) return;
    void InvestmentProxy.re.send1653(this.uniqueId);
  }
}
