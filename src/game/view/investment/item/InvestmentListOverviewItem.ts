/** List entry for a type of product: how often the player has developed it, or the progress towards unlocking it. */
import { ITEM_QUALITY } from '../../../../core/defs/ITEM_QUALITY';
import { InvestmentListOverviewItemUI } from '../../../../gen/ui/ui/investment/item/InvestmentListOverviewItemUI';
import type { InvestmentHistoryInfoVO } from '../../../../model/investment/InvestmentHistoryInfoVO';
import { InvestmentRefMgr } from '../../../../model/investment/InvestmentRefMgr';
import { InvestmentUtils } from '../../../../model/investment/InvestmentUtils';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/**
 * The entry has two boxes, and `unlocked` decides which one is visible. An unlocked type is
 * described by its data row and its count. A locked type shows the state of the task in its unlock
 * condition, which `investmentTask` splits into a name, a current number and a total.
 */
export class InvestmentListOverviewItem extends InvestmentListOverviewItemUI {
  override $varName = 'InvestmentListOverviewItem';

  update() {
    const { investmentRefId, ref, unlocked, count }: InvestmentHistoryInfoVO = this.dataSource;
    this.boxProject.visible = unlocked;
    this.boxProjectPro.visible = !unlocked;
    if (unlocked) {
      this.labName.text = ref?.name ?? '';
      this.labCount.text = ref?.specialDesc ?? '';
      // The entry stands for a type and not for a single product, so it has no quality of its own
      // and uses the picture of the orange one. If there is no row for that quality, the picture
      // is left empty.
      const look = InvestmentRefMgr.it.getOrderRef(investmentRefId, ITEM_QUALITY.ORANGE);
      this.imgItem.skin = look ? PathUtil.getInvestment(look.imgIcon) : '';
      this.InvestmentNum.text = String(count);
    } else if (ref?.unlockCondition) {
      const { name, currNum, totalNum } = InvestmentUtils.investmentTask(ref.unlockCondition);
      this.labUnlockCount.text = name;
      this.labFrontUnlock.text = String(currNum);
      this.labAfterUnlock.text = `/${totalNum}`;
      // The bar takes a fraction, not a percentage. With 3 of 12 done, the labels show `3` and
      // `/12`, and the value is 0.25.
      this.proUnlock.value = currNum / totalNum;
    }
  }
}
