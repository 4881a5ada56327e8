/** Dialog that shows a newly developed product. Its button opens the search for a partner to sell the product with. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { Second } from '../../../core/defs/Constants';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent, timer } from '../../../engine';
import { CompleteDialogUI } from '../../../gen/ui/ui/investment/CompleteDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import type { InvestmentInfoVO } from '../../../model/investment/InvestmentInfoVO';
import { InvestmentUtils } from '../../../model/investment/InvestmentUtils';
import { listGoods } from '../item/item/listGoods';

declare global {
  interface ScreenArgs {
    CompleteDialog: readonly [InvestmentInfoVO];
  }
}

export class CompleteDialog extends BaseMediator<CompleteDialogUI> {
  static override readonly NAME = 'CompleteDialog';
  override readonly layout = CompleteDialogUI;

  override init() {
    super.init();
    // In the first second, taps outside the dialog don't close it. The player may still be tapping the pay button.
    this.toDialog(true, false);
  }

  override onInitUI() {
    const { viewCard, uiReward, btnUnion } = this.view;
    const [product] = this.getArgs<'CompleteDialog'>();
    viewCard.setData(product.baseInfo);
    const rewards = InvestmentUtils.rewardsOf(product.baseInfo);
    GameUtil.setListItemMiddle(uiReward, rewards.length);
    listGoods(uiReward, rewards);
    btnUnion.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      ViewMgr.it.pushFrom(target, 'CombineDialog', [product]);
      this.destroy();
    });
    timer.once(Second, this, () => {
      this._isCloseOnSide = true;
    });
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid80, this.view.btnUnion);
  }
}
