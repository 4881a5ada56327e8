/** List entry for a pack of items that is sold during the guild war (商会争锋). */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent, Tween } from '../../../../engine';
import { ShopPackageItemUI } from '../../../../gen/ui/ui/shop/item/ShopPackageItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { InvestProxy } from '../../../../model/invest/InvestProxy';
import type { InvestShopRef } from '../../../../model/invest/InvestTables';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { CmdPayType, InvestState } from '../../../../runtime/net/protocol/enums';
import { orderProduct } from '../../recharge/moneyPrice';
import { ShopPackageItemUtils } from '../../shop/ShopPackageItemUtils';

/**
 * Shows a pack with its remaining purchases and its price, and handles the tap that buys it.
 * setData stores the pack, and the count of past purchases, buy and take all read it, so it has to
 * run before those. A tap leads to one of three paths: a payment order, a direct request for a
 * free pack, or a dialog that asks for the quantity. The last two end in take, which sends the
 * request.
 */
const COUNTER = 'CommonBuyConfirmDialog2';
/** Duration of an entry's animation, and its delay after the entry above, in milliseconds. */
const [COMES_IN, EACH_LATER] = [200, 30];
/** Maximum number of packs that the player can buy at once if the pack has no purchase limit. */
const MOST = 99;

export class InvestShopItem extends ShopPackageItemUI {
  override $varName = 'InvestShopItem';
  private pack!: InvestShopRef;
  private hasComeIn = false;

  constructor() {
    super();
    this.btnBuy.on(NodeEvent.Tap, this, this.buy);
  }

  /**
   * Asks the proxy each time instead of keeping a copy, so a tap uses the current count and not
   * the one from the last setData.
   */
  private get bought() {
    return InvestProxy.re.getShopItemCount(this.pack.refId);
  }

  setData(pack: InvestShopRef) {
    this.pack = pack;
    const { name, count, reward, cost, productId } = pack;
    // With a limit of 5 and 2 bought, the title ends in (3/5). The lower bound of 0 keeps a
    // negative number out of the title.
    const left = Math.max(0, count - this.bought);
    this.txtName.text = `${name}(${left}/${count})`;
    ShopPackageItemUtils.showReward(this, reward);
    // The order sets the priority: a payment product hides any item cost, and a pack with neither
    // counts as free. buy tests in the same order, so keep the two in step.
    if (productId) ShopPackageItemUtils.showRecharge(this, productId);
    else if (cost) ShopPackageItemUtils.showExchange(this, cost);
    else ShopPackageItemUtils.showFree(this);
    this.btnBuy.visible = left > 0;
    this.imgSoldOut.visible = !left;
    // The red dot marks packs that can be taken for free right now.
    this.imgRed.visible = !productId && !cost && left > 0;
    // Has to follow the price helpers above, so that a sold-out pack ends up without a price
    // whatever they showed.
    if (!left) this.lbFree.visible = this.boxCost.visible = false;
  }

  /** Slides this entry into the list when it is shown for the first time. Lower entries start later. */
  showAnimation(index: number) {
    // setData can run many times on one entry; the flag keeps later calls from playing the
    // animation again.
    if (this.hasComeIn) return;
    this.hasComeIn = true;
    const { boxContent } = this;
    boxContent.y = -boxContent.height;
    boxContent.alpha = 0;
    // The entry at index 4 waits 4 * 30 = 120 ms and arrives after 320 ms.
    Tween.to(boxContent, { y: 0, alpha: 1 }, COMES_IN, { ease: 'quadOut', delay: index * EACH_LATER });
  }

  protected override onDestroy() {
    // Stops a slide that is still waiting or running, so that it doesn't go on changing a
    // destroyed node.
    Tween.clearAll(this.boxContent);
    super.onDestroy();
  }

  private buy(event: PointerEvent) {
    const { productId, cost, count } = this.pack;
    const { target } = event;
    const state = InvestProxy.re.getInvestInfoVO()?.state;
    // Comes before the payment branch, so in these two states not even a payment order can start.
    if (state === InvestState.show || state === InvestState.ready) return UIHelper.showTips(Lang.m199);
    if (productId) return orderProduct(productId, CmdPayType.investType);
    if (!cost) return this.take(1);
    const most = count ? count - this.bought : MOST;
    if (most < 0) return UIHelper.showTips(Lang.p434);
    const [price] = ItemUtils.design2itemList(cost);
    BeMgr.it.bindView(COUNTER, BeTransVO.create(target));
    // Checks the price of a single pack, because the quantity is chosen later in the dialog.
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog([price])) return;
    ViewMgr.it.pushByName(COUNTER, [null, price, (times: number) => this.take(times), null, most]);
  }

  private take(times: number) {
    void InvestProxy.re.sendInvestShopBuy(this.pack.refId, times);
  }
}
