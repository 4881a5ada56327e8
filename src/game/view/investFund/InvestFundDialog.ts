/** Dialog for the dividend funds (商股分红): players buy a fund with real money, and claim a reward every day. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { hearChoices } from '../../../core/util/listBinding';
import { StringUtil } from '../../../core/util/StringUtil';
import { type Image, type Label, type Node, NodeEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { InvestFundDialogUI } from '../../../gen/ui/ui/investFund/InvestFundDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { WxAndIosScript } from '../../../mg/view/common/WxAndIosScript';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ViewTipsHelper } from '../../../mg/view/tips/ViewTipsHelper';
import { InvestFundProxy } from '../../../model/investFund/InvestFundProxy';
import { type InvestFundTypeRef, InvestFundTypeRefMgr } from '../../../model/investFund/InvestFundTypeRefMgr';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { dressButton } from '../common/dressButton';
import { listGoods } from '../item/item/listGoods';
import { moneyPrice, orderProduct } from '../recharge/moneyPrice';
import { isDue } from './RPInvestFundCtrl';

/**
 * Draws everything from the proxy through draw(), which runs on opening, on choosing a tab and on
 * the server messages listed in reactions. draw() first reloads funds and corrects chosen; the
 * fund and record getters depend on both, so the rest of the drawing must come after. The confirm
 * button has three meanings, picked by the record: without one it orders the fund, with an
 * unclaimed day it claims the reward, and after that it only shows a tip.
 */
export class InvestFundDialog extends BaseMediator<InvestFundDialogUI> {
  static override readonly NAME = 'InvestFundDialog';
  static override readonly fnId = eFnId.InvestFund;
  override readonly layout = InvestFundDialogUI;

  private chosen = 0;
  private funds: InvestFundTypeRef[] = [];

  override onInitUI() {
    const { listTab, btnConfirm } = this.view;
    listTab.renderHandler = (cell: Node, index: number) => this.drawTab(cell, index);
    hearChoices(listTab, (index) => {
      this.chosen = index;
      this.draw();
    });
    btnConfirm.on(NodeEvent.Tap, this, this.onConfirm);
    this.draw();
    // Loads the prices. Without them, the player can't buy a fund.
    void RechargeProxy.re.requestRechargeProducts();
  }

  protected override readonly reactions = drawsAt(
    [CmdCode.InvestFundReward, CmdCode.InvestFundBc, CmdCode.ProductInfo],
    () => this.draw(),
  );

  private drawTab(cell: Node, index: number) {
    const { desc, refId } = this.funds[index];
    const img = cell.findByName('img') as Image;
    const isChosen = index === this.chosen;
    img.skin = `ui/common/btn_${isChosen ? 'red' : 'plain'}.png`;
    const label = cell.findByName('lbl') as Label;
    label.text = desc;
    label.color = isChosen ? '#fff3d6' : '#5a3a22';
    RPMgr.setIcon(isDue(refId), img);
  }

  private get fund() {
    return this.funds[this.chosen];
  }

  /**
   * Stays empty until the player has bought the fund, which is how the dialog tells buying from
   * claiming.
   */
  private get record() {
    return InvestFundProxy.re.getInvestFundVO(this.fund.refId);
  }

  /** Shows the selected fund, or closes the dialog if there are no funds left. */
  private draw() {
    this.funds = InvestFundProxy.re.getCurInvestFundTypeRefs();
    if (!this.funds.length) return this.destroy();
    // The list can get shorter while the dialog is open. If the third of three tabs was chosen and
    // one fund goes, index 2 becomes 1.
    this.chosen = Math.min(this.chosen, this.funds.length - 1);
    const { view, fund, record } = this;
    // Rendering the tabs calls drawTab(), which reads funds and chosen, so both are settled before
    // this.
    view.listTab.array = this.funds;
    view.lbDesc.text = fund.fundDesc;
    view.lbdesc.visible = fund.unlockNextRefId > 0;
    const days = InvestFundTypeRefMgr.it.getInvestFundTaskRefs(fund.refId).length;
    // record.day counts the claimed rewards. After three claims, the dialog shows day 3 for the
    // rest of that day and day 4 from the next. Before the purchase, it shows the first reward.
    const day = record ? record.day + (record.isPaidToday ? 0 : 1) : 1;
    view.lbDay.text = record ? StringUtil.format(Lang.xf98, day, days) : StringUtil.format(Lang.xf99, days);
    const reward = InvestFundTypeRefMgr.it.getInvestFundTaskRef(fund.refId, day)?.reward;
    listGoods(view.listReward, reward);
    this.showButton();
    return undefined;
  }

  private showButton() {
    const { record } = this;
    const { boxMark, btnConfirm, lbConfirm } = this.view;
    const price = moneyPrice(this.fund.productId);
    lbConfirm.text = record ? Lang.Lang[record.isPaidToday ? 'l6' : 'l7'] : price;
    dressButton(btnConfirm, record ? 'main' : 'way');
    lbConfirm.color = btnConfirm.labelColors;
    // Gray is only a look here: the button still takes taps, so that onConfirm() can explain that
    // today's reward is already claimed.
    btnConfirm.gray = !!record?.isPaidToday;
    // The mark appears only beside a price, so neither after the purchase nor before the prices
    // have loaded.
    ViewTipsHelper.regScript(boxMark, WxAndIosScript)?.setImgZh(!record && !!price);
    RPMgr.setIcon(isDue(this.fund.refId), btnConfirm);
  }

  private onConfirm() {
    const { record, fund } = this;
    if (!record) return orderProduct(fund.productId, CmdPayType.investFund);
    if (record.isPaidToday) return UIHelper.showTips(Lang.m293);
    return void InvestFundProxy.re.sendInvestFundReward(fund.refId);
  }
}
