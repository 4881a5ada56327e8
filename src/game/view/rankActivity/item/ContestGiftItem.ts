/**
 * List entry for a pack in a ranking contest. Packs are free, or cost items or real money. Subclasses add the request
 * that buys the pack.
 */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, Tween } from '../../../../engine';
import { ShopPackageItemUI } from '../../../../gen/ui/ui/shop/item/ShopPackageItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../../model/activity/DynamicActivityProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { RechargeProxy } from '../../../../model/recharge/RechargeProxy';
import type { CmdPayType } from '../../../../runtime/net/protocol/enums';
import { ShopPackageItemUtils } from '../../shop/ShopPackageItemUtils';

export interface ContestPack {
  activityId: string;
  name: string;
  /** How many times the player can buy this pack. With 0, the pack is shown as sold out. */
  limit: number;
  bought: number;
  reward: string;
  /** Price as text, such as "1_100002_50" for 50 diamonds. Empty if the pack is free or costs real money. */
  cost: string;
  /** Id of the product if the pack costs real money, otherwise 0. */
  productId: number;
}

/** Milliseconds in which an entry slides into the list. */
const COMES_IN = 200;
/** Milliseconds after which the next entry starts to slide in. */
const EACH_LATER = 30;

export abstract class ContestGiftItem extends ShopPackageItemUI {
  private pack!: ContestPack;
  private hasComeIn = false;

  protected abstract readonly payType: CmdPayType;
  protected abstract sendData(count: number): unknown;

  constructor() {
    super();
    this.btnBuy.on(NodeEvent.Tap, this, this.buy);
  }

  /** Shows the pack. `position` is its index in the list: entries slide in one after another. */
  protected show(pack: ContestPack, position: number, isEnabled = true) {
    const left = Math.max(0, pack.limit - pack.bought);
    this.pack = pack;
    this.lbFree.visible = this.boxCost.visible = false;
    this.imgIcon.skin = this.txtPrice.text = '';
    this.txtName.text = `${pack.name}(${left}/${pack.limit})`;
    ShopPackageItemUtils.showReward(this, pack.reward);
    if (pack.productId) ShopPackageItemUtils.showRecharge(this, pack.productId);
    else if (pack.cost) ShopPackageItemUtils.showExchange(this, pack.cost);
    else ShopPackageItemUtils.showFree(this);
    this.btnBuy.visible = left > 0;
    this.imgSoldOut.visible = left <= 0;
    if (left <= 0) this.lbFree.visible = this.boxCost.visible = false;
    this.imgRed.visible = this.isFree && left > 0 && isEnabled;
    this.btnBuy.gray = !isEnabled;
    if (!this.hasComeIn) this.comeIn(position);
  }

  private get isFree() {
    return !this.pack.productId && !this.pack.cost;
  }

  private comeIn(position: number) {
    const { boxContent } = this;
    this.hasComeIn = true;
    boxContent.y = -boxContent.height;
    boxContent.alpha = 0;
    Tween.to(boxContent, { y: 0, alpha: 1 }, COMES_IN, { ease: 'quadOut', delay: position * EACH_LATER });
  }

  protected override onDestroy() {
    Tween.clearAll(this.boxContent);
    super.onDestroy();
  }

  // ---- buying the pack

  private buy() {
    if (!DynamicActivityProxy.re.activityIsOpenAndGoing(this.pack.activityId)) return UIHelper.showTips(Lang.p510);
    if (this.pack.productId) return this.order();
    const send = (count: number) => this.sendData(count);
    if (this.isFree) return send(1);
    this.askForCount(send);
  }

  private order() {
    const product = RechargeProxy.re.getRechargeVOByProductId(this.pack.productId);
    if (!product) return UIHelper.showTips(Lang.p356);
    RechargeProxy.re.requestGetGameOrderId(product, this.payType);
  }

  private askForCount(send: (count: number) => void) {
    const { limit, bought, cost } = this.pack;
    const most = this.mostAtOnce(limit - bought);
    if (most < 0) return UIHelper.showTips(Lang.p434);
    const [price] = ItemUtils.design2itemList(cost);
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog([price])) return;
    ViewMgr.it.pushByName('CommonBuyConfirmDialog2', [null, price, send, null, most]);
  }

  /** How many packs the player can buy with one request. */
  protected mostAtOnce(left: number) {
    return left;
  }
}
