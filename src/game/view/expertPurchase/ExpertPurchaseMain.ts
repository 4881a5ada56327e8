/** Screen that sells the expert packs (行家甄选): items for real money. The player selects a pack on a wheel. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { ExpertPurchaseMainUI } from '../../../gen/ui/ui/expertPurchase/ExpertPurchaseMainUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ExpertPurchaseProxy } from '../../../model/expertPurchase/ExpertPurchaseProxy';
import { ExpertPurchaseRefMgr } from '../../../model/expertPurchase/ExpertPurchaseRefMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { CircularComponentBuilder } from '../common/component/CircularComponentBuilder';
import { CustomRumorItem } from '../customRumor/item/CustomRumorItem';
import { countToReset } from '../recharge/countToReset';
import { orderProduct, showPrice } from '../recharge/moneyPrice';

/** Radius of the wheel on which the player selects a pack of items to buy, in layout pixels. */
const WHEEL = 494;

export class ExpertPurchaseMain extends BaseMediator<ExpertPurchaseMainUI> {
  static override readonly NAME = 'ExpertPurchaseMain';
  static override readonly fnId = eFnId.ExpertPurchase;
  override readonly layout = ExpertPurchaseMainUI;

  /**
   * The wheel and the index refer to this one array, so a position on the wheel is also a position
   * here.
   */
  private readonly packs = ExpertPurchaseRefMgr.it.getRefs();
  private index = 0;

  override onInitUI() {
    const { view, packs } = this;
    view.btnBuy.on(NodeEvent.Tap, this, this.buy);
    const wheel = CircularComponentBuilder.build(view, WHEEL, new CustomRumorItem());
    wheel.renderHander = (cell: CustomRumorItem, index: number) =>
      cell.showPack(packs[index].name, packs[index].reward);
    // Selecting a pack only stores its position and redraws. Everything else on the screen is
    // derived from index in show.
    wheel.selectHander = (index: number) => {
      this.index = index;
      this.show();
    };
    wheel.array = packs;
    // With a single pack there is nothing to choose, so the wheel and its line are hidden, but the
    // first pack stays selected.
    wheel.visible = view.imgLine.visible = packs.length > 1;
    wheel.selectedIndex = 0;
    // The answer arrives as ProductInfo, which is one of the reactions, so the price is drawn
    // again once the products are known.
    RechargeProxy.re.requestRechargeProducts();
  }

  protected override readonly reactions = drawsAt(
    [CmdCode.ExpertPurchaseInfo, CmdCode.ExpertPurchaseBc, CmdCode.ProductInfo],
    () => this.show(),
  );

  private get pack() {
    // Undefined if the table has no packs. Callers have to check for this, as show, buy and
    // isBought do.
    return this.packs.at(this.index);
  }

  private get isBought() {
    return !!this.pack && ExpertPurchaseProxy.re.isBought(this.pack.refId);
  }

  private show() {
    const { view, pack } = this;
    if (!pack) return;
    // The zero is part of the name, not padding: pack 3 uses xxdlb_03_1.png for the top and
    // xxdlb_03_2.png for the bottom.
    const picture = (part: number) => `ui/expertPurchase/xxdlb_0${pack.refId}_${part}.png`;
    view.imgTop.skin = picture(1);
    view.imgBottom.skin = picture(2);
    const items = ItemUtils.design2itemList(pack.reward);
    // The layout has four fixed cells. A pack with two items passes undefined to the last two
    // cells, and a fifth item would not be shown.
    for (const [place, cell] of [view.uiItem1, view.uiItem2, view.uiItem3, view.uiItem4].entries())
      cell.setData(items[place]);
    showPrice(view.btnBuy, view.price, pack.productId, this.isBought);
    // The callback requests the purchase info again. Its reply is one of the reactions, so show
    // then updates the buy button and the countdown.
    countToReset(view.lbTime, pack.resetType, () => ExpertPurchaseProxy.re.sendExpertPurchaseInfo());
  }

  private buy() {
    if (!this.pack) return;
    // A pack that has been bought can still be selected and tapped, so the order is stopped here
    // with a notice.
    if (this.isBought) return UIHelper.showTips(Lang.y42);
    orderProduct(this.pack.productId, CmdPayType.expertPurchase);
  }
}
