/**
 * Base class of the two screens for product development. Shows the player's coins and silver, how many products they
 * can still develop, the rules, and the result of a sale.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { InvestmentMainViewUI } from '../../../gen/ui/ui/investment/InvestmentMainViewUI';
import { BaseTabMediator } from '../../../mg/view/common/BaseTabMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { InvestmentUtils } from '../../../model/investment/InvestmentUtils';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { RPInvestmentPath } from './RPInvestmentPath';
import type { Sale } from './SuccessDialog';

const FEAST = 'SuccessDialog';
const PRODUCTS = 1;

/** Server replies after which the player sees the result of a sale. */
export const sales = [CmdCode.InvestmentReward, CmdCode.InvestmentListingTogether];

export abstract class InvestmentHost extends BaseTabMediator<InvestmentMainViewUI> {
  static override readonly fnId = eFnId.investor;
  override readonly layout = InvestmentMainViewUI;

  override onInitUI() {
    const { viewRes1, viewRes2, viewRes3, btnAdd, imgDesc } = this.view;
    viewRes1.dataSource = eItem.DOLLAR;
    viewRes2.dataSource = eItem.GOLD;
    viewRes3.dataSource = eItem.INJECTION_NUM;
    imgDesc.on(NodeEvent.Tap, this, () => UIHelper.showSysDescView(eSysType.investment));
    btnAdd.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      event.stopPropagation();
      InvestmentUtils.buyCounts(event);
    });
  }

  override setTabRedPoint(isOn: boolean) {
    const tab = this.view.tab.items[PRODUCTS];
    if (isOn) RPMgr.setNode(tab, RPInvestmentPath.rewardBasePath());
    else RPMgr.release(tab);
  }

  /** Shows the result of a sale. `sale` is undefined if the player has declined another player's offer. */
  protected celebrate(sale: Sale | undefined) {
    if (!sale) return;
    if (sale.operationId) BeMgr.it.bindView(FEAST, BeTransVO.createById(sale.operationId));
    ViewMgr.it.pushByName(FEAST, sale);
  }
}
