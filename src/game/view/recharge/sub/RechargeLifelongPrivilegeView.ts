/** Tab page that sells the lifetime card (终身特权), and shows the rewards that come with it. */
import { MonthlyCardRefMgr } from '../../../../core/config/MonthlyCardRefMgr';
import { eFnId } from '../../../../core/defs/eFnId';
import { eITEM_TYPE } from '../../../../core/defs/eITEM_TYPE';
import { eItem } from '../../../../core/defs/eItem';
import { eMonthCardType } from '../../../../core/defs/eMonthCardType';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { type Image, type Label, type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import { onAny } from '../../../../framework/Mediator';
import { RechargeLifelongPrivilegeViewUI } from '../../../../gen/ui/ui/recharge/RechargeLifelongPrivilegeViewUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ActivityProxy } from '../../../../model/activity/ActivityProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { DesignationRefMgr } from '../../../../model/player/DesignationRefMgr';
import { RechargeProxy } from '../../../../model/recharge/RechargeProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../../runtime/net/protocol/enums';

/**
 * Shows a single product, whose table row gives the texts and rewards, while its price comes from
 * the server. `onInitUI` draws the fixed parts once, and `showState` draws what depends on the
 * products and on the purchase. Buying only sends an order and changes nothing on the page itself.
 * The button changes when a message about the payment, the card or the products arrives and
 * `showState` runs again.
 */
export class RechargeLifelongPrivilegeView extends BaseSubMediator<RechargeLifelongPrivilegeViewUI> {
  static override readonly NAME = 'RechargeLifelongPrivilegeView';
  static readonly fnId = eFnId.LifelongPrivilege;
  override readonly layout = RechargeLifelongPrivilegeViewUI;

  private get card() {
    return MonthlyCardRefMgr.it.getMonthlyCardRefById(eMonthCardType.lifePrivilege);
  }

  /**
   * Looked up at each use, because the products may load after the page has opened. Callers must
   * expect that there is none.
   */
  private get product() {
    return RechargeProxy.re.getRechargeVOByProductId(this.card?.productId ?? 0);
  }

  override onInitUI() {
    const { listDesc, btnBuy } = this.view;
    // The table keeps all lines in one text: `a_b` gives two rows, `a` and `b`. Without a card the
    // list is empty.
    const lines = this.card?.desc.split('_') ?? [];
    listDesc.renderHandler = (row: Node, index: number) => {
      (row.getChildByName('lbDesc') as Label).html = lines[index];
    };
    listDesc.array = lines;
    btnBuy.on(NodeEvent.Tap, this, this.buy);
    this.showRewards();
    // Draws the page at once with what is known. The request below is answered by `ProductInfo`,
    // which calls `showState` again with the price.
    this.showState();
    RechargeProxy.re.requestRechargeProducts();
  }

  protected override readonly reactions = onAny([CmdCode.PaySuccess, CmdCode.MonthlyCardBc, CmdCode.ProductInfo], () =>
    this.showState(),
  );

  /** Shows the price, or that the player owns the card. There is no price until the products have loaded. */
  private showState() {
    const { lbVipExp, btnBuy, price } = this.view;
    const isOwned = ActivityProxy.re.isBuyLifeCard();
    const config = this.product?.payConfig;
    lbVipExp.visible = !isOwned && !!config;
    lbVipExp.text = StringUtil.format(Lang.xf71, config?.vipExp ?? 0);
    btnBuy.gray = isOwned;
    // Ownership comes first: an owned card shows the text for it even if the price is known.
    // Otherwise a price of 98 becomes the currency sign and 98, and the label stays empty without
    // a product.
    btnBuy.label = isOwned ? Lang.x22 : config ? `${Lang.local_money_signal}${config.price}` : '';
    price.setImgZh(!isOwned);
  }

  // ---- rewards, and buying the card

  private showRewards() {
    const { lbDiamonds, imgHead, imgBubble, imgTitle } = this.view;
    const items = ItemUtils.design2itemList(this.card?.mainReward);
    // Finds the first reward of a kind, or `undefined` if the card doesn't bring one.
    const worn = (kind: eITEM_TYPE) => items.find(({ type }) => type === kind);
    // Without diamonds among the rewards, the label is empty instead of reading `undefined`.
    lbDiamonds.text = String(items.find(({ itemRefId }) => itemRefId === eItem.DIAMONDS)?.count ?? '');
    this.showWorn(imgHead, worn(eITEM_TYPE.avatar));
    this.showWorn(imgBubble, worn(eITEM_TYPE.chatBubble));
    const title = DesignationRefMgr.it.getDesignationRefById(worn(eITEM_TYPE.playerTitle)?.itemRefId ?? 0);
    imgTitle.skin = title ? `ui/personnel/title/${title.icon}.png` : '';
    // The handler is added even if there is no title. The check inside then makes a tap do
    // nothing.
    imgTitle.on(
      NodeEvent.Tap,
      this,
      (click: PointerEvent) => title && ViewMgr.it.pushFrom(click.target, 'PlayerTitleDetailView', title),
    );
  }

  /**
   * Without an item, the image keeps its look and gets no handler. Call this once for an image,
   * because each call adds a handler.
   */
  private showWorn(image: Image, item: ItemVO | undefined) {
    if (!item) return;
    image.skin = PathUtil.getItem(item.itemRefId);
    image.on(NodeEvent.Tap, this, (click: PointerEvent) => ItemUtils.showCustomItemDetailWithLog(item, click));
  }

  private buy() {
    // Needed although the button is gray then, because a gray button still receives taps.
    if (ActivityProxy.re.isBuyLifeCard()) return UIHelper.showTips(Lang.x23);
    // Reached if the player taps before the products have loaded.
    if (!this.product) return UIHelper.showTips(Lang.p356);
    RechargeProxy.re.requestGetGameOrderId(this.product, CmdPayType.MonthlyCard);
  }
}
