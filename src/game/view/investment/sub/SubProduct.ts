/** Tab page with products that the player has developed. Sold ones come first, because their rewards can be claimed. */
import { eState } from '../../../../core/defs/eState';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { onAny } from '../../../../framework/Mediator';
import { RPMgr } from '../../../../framework/RPMgr';
import { SubProductUI } from '../../../../gen/ui/ui/investment/sub/SubProductUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { opens } from '../../../../mg/view/common/opens';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { InvestmentProxy } from '../../../../model/investment/InvestmentProxy';
import { InvestmentUtils } from '../../../../model/investment/InvestmentUtils';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { ProductItem } from '../item/ProductItem';

/**
 * Draws the product list, the counter and the button states straight from InvestmentUtils and
 * InvestmentProxy, and keeps no copy of that data. Opening the tab and each command in the
 * reactions run the same full draw. claimAll only sends a request, so the page changes when one of
 * those commands arrives.
 */
const APPLICATIONS = 'ApplyDialog';
/** How many products are visible without scrolling. */
const IN_SIGHT = 3;

export class SubProduct extends BaseSubMediator<SubProductUI> {
  /**
   * The type is written out as string because SubProduct1 overrides NAME with another text.
   * Without it, TypeScript would infer this exact text as the type and reject the subclass.
   */
  static override readonly NAME: string = 'InvestmentMainListSubView';
  override readonly layout = SubProductUI;

  override onInitUI() {
    const { btn, btnReward, list } = this.view;
    opens(btn, APPLICATIONS);
    btnReward.on(NodeEvent.Tap, this, this.claimAll);
    list.itemRender = ProductItem;
    list.renderHandler = (cell: ProductItem) => cell.update();
  }

  override byTabChanged() {
    this.draw();
  }

  protected override readonly reactions = onAny(
    [
      CmdCode.InvestmentList,
      CmdCode.InvestmentInfoBc,
      CmdCode.InvestmentReward,
      CmdCode.InvestmentSendInvitation,
      CmdCode.InvestmentListingTogether,
      CmdCode.InvestmentPersonalInvited,
      CmdCode.InvestmentRewardOneKey,
    ],
    () => this.draw(),
  );

  private get listed() {
    return InvestmentProxy.re.getTypeInvestmentInfoVOs1(eState.listing);
  }

  private draw() {
    const { list, lblNum, imgArrow, imgEmpty, btn, btnReward } = this.view;
    const { products, capacity } = InvestmentUtils;
    list.array = products;
    lblNum.text = `${products.length}/${capacity}`;
    // Three products fit, so the arrow appears from the fourth one on.
    imgArrow.visible = products.length > IN_SIGHT;
    imgEmpty.visible = !products.length;
    btnReward.gray = !this.listed.length;
    RPMgr.setIcon(InvestmentProxy.re.getInvitedsInfoVOs().length > 0, btn);
  }

  private claimAll() {
    // Tests the same list that turns the button gray in draw, so a tap with nothing to claim shows
    // a message and sends no request.
    if (!this.listed.length) return UIHelper.showTips(Lang.w272);
    void InvestmentProxy.re.send1675();
  }
}
