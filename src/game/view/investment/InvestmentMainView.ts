/**
 * Screen for product development (研制坊). On the first tab, players choose a product to develop. On the second, they find
 * partners to sell finished products with.
 */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eGetWay } from '../../../core/defs/eGetWay';
import type { Node } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { InvestmentProxy } from '../../../model/investment/InvestmentProxy';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { InvestmentHost, sales } from './InvestmentHost';
import { SubList } from './sub/SubList';
import { SubProduct } from './sub/SubProduct';

export class InvestmentMainView extends InvestmentHost {
  static override readonly NAME = 'InvestmentMainView';

  override getSubNameList() {
    return [SubList, SubProduct];
  }

  override onInitUI() {
    super.onInitUI();
    void InvestmentProxy.re.send1650();
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid66, () => this.getSubMediator<SubList>(0)?.view.view2.btn ?? null);
  }

  /** Returns the control called `name` on the tab page with projects, for the new-player guide. */
  getGuideInvestmentSub(name: string) {
    const page = this.getSubMediator<SubList>(0)?.view as Record<string, Node> | undefined;
    return page?.[name] ?? null;
  }

  protected override readonly reactions: Reactions = {
    ...onAny(sales, (sale) => this.celebrate(sale)),
    [CmdCode.InvestmentBegin]: () => {
      // Opens the screen where the player pays for the project that has just begun.
      this.destroy();
      GetWayMgr.it.pushMediatorOfId(eGetWay.investor);
    },
  };
}
