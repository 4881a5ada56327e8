/**
 * Dialog that sells blessing packs (福泽特惠) for real money. It has a tab for daily packs, one for weekly packs and one
 * for packs that are sold only once.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import { hearChoices } from '../../../core/util/listBinding';
import { drawsAt } from '../../../framework/Mediator';
import { DisBlessingsDialogUI } from '../../../gen/ui/ui/disBlessings/DisBlessingsDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DisBlessingsProxy } from '../../../model/disBlessings/DisBlessingsProxy';
import { DisBlessingsRefMgr } from '../../../model/disBlessings/DisBlessingsRefMgr';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CommonTagBtn9 } from '../common/item/CommonTagBtn9';
import { countToReset } from '../recharge/countToReset';
import { DisBlessingsItem } from './item/DisBlessingsItem';

/**
 * Shows the packs of one tab at a time, with a countdown to the reset of that tab. `index` is the
 * shared state: `choose` sets it, and the tab renderer and `show` read it. Choosing a tab redraws
 * the tabs and the packs and starts the countdown anew. Messages from the server only run `show`,
 * so they redraw the packs without changing the tab or the countdown.
 */
export class DisBlessingsDialog extends BaseMediator<DisBlessingsDialogUI> {
  static override readonly NAME = 'DisBlessingsDialog';
  static override readonly fnId = eFnId.DisBlessings;
  override readonly layout = DisBlessingsDialogUI;

  private readonly tabs = DisBlessingsRefMgr.it.getSelectDisBlessingsRefs();
  private index = 0;

  override onInitUI() {
    const { listTab } = this.view;
    listTab.itemRender = CommonTagBtn9;
    // Compares with `this.index` at the time of drawing, which is why `choose` has to refresh the
    // tab list after changing it.
    listTab.renderHandler = (tab: CommonTagBtn9, index: number) =>
      tab.setData(this.tabs[index].typeName, index === this.index);
    listTab.array = this.tabs;
    hearChoices(listTab, (index) => this.choose(index));
    // Draws the first tab with what is known so far. The products are requested afterwards, and
    // `ProductInfo` draws the packs again.
    this.choose(0);
    RechargeProxy.re.requestRechargeProducts();
  }

  protected override readonly reactions = drawsAt(
    [CmdCode.DisBlessingsInfo, CmdCode.DisBlessingsBc, CmdCode.ProductInfo],
    () => this.show(),
  );

  private choose(index: number) {
    this.index = index;
    this.view.listTab.refresh();
    this.show();
    const ask = () => DisBlessingsProxy.re.sendInvestFundInfo();
    // `at` gives undefined if there are no tabs, and the reset type then falls back to 0 instead
    // of throwing.
    countToReset(this.view.lbTime, this.tabs.at(index)?.resetType ?? 0, ask);
  }

  private show() {
    // Reads the packs by the `type` of the tab, not by its position in the list.
    const packs = DisBlessingsRefMgr.it.getBlessingsRefs(this.tabs.at(this.index)?.type ?? 0);
    GameUtil.setList(this.view.list, packs, DisBlessingsItem);
  }
}
