/** Dialog that lists all types of product: how often the player has developed each, or what unlocks it. */
import type { Reactions } from '../../../framework/Mediator';
import { InvestmentListOverviewDialogUI } from '../../../gen/ui/ui/investment/InvestmentListOverviewDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { InvestmentProxy } from '../../../model/investment/InvestmentProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { InvestmentListOverviewItem } from './item/InvestmentListOverviewItem';

/**
 * Opening the dialog requests the history with `send1652`, and the reaction to `InvestmentHistory`
 * then passes the proxy's entries to the list, which draws them with `InvestmentListOverviewItem`.
 */
export class InvestmentListOverviewDialog extends BaseMediator<InvestmentListOverviewDialogUI> {
  static override readonly NAME = 'InvestmentListOverviewDialog';
  override readonly layout = InvestmentListOverviewDialogUI;

  override onInitUI() {
    const { list } = this.view;
    list.itemRender = InvestmentListOverviewItem;
    // The cell gets neither index nor entry here, so `update` has to find its own data.
    list.renderHandler = (cell: InvestmentListOverviewItem) => cell.update();
    // Keeps the list without rows until the history has arrived.
    list.array = [];
    void InvestmentProxy.re.send1652();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.InvestmentHistory]: () => {
      this.view.list.array = InvestmentProxy.re.verInvestmentHistoryInfoVOs;
    },
  };
}
