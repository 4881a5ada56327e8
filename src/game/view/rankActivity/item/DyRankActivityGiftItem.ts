/** A pack of a contest's shop. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent, Tween } from '../../../../engine';
import { ShopPackageItemUI } from '../../../../gen/ui/ui/shop/item/ShopPackageItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../../model/activity/DynamicActivityProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { DyRankActivityProxy } from '../../../../model/rankActivity/DyRankActivityProxy';
import type { DyRankGiftVO } from '../../../../model/rankActivity/DyRankGiftVO';
import { RechargeProxy } from '../../../../model/recharge/RechargeProxy';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../../runtime/net/protocol/enums';
import { ShopPackageItemUtils } from '../../shop/ShopPackageItemUtils';

const COMES_IN = 200;
const EACH_LATER = 30;
/** At once, of what has no limit. */
const MOST = 99;

export class DyRankActivityGiftItem extends ShopPackageItemUI {
  override $varName = 'DyRankActivityGiftItem';
  private gift!: DyRankGiftVO;
  private hasComeIn = false;

  constructor() {
    super();
    this.btnBuy.on(NodeEvent.Tap, this, this.buy);
  }

  /** The position delays its coming in. */
  setData(gift: DyRankGiftVO, position: number, isEnabled = true) {
    const { ref, left } = gift;
    this.gift = gift;
    this.lbFree.visible = this.boxCost.visible = this.imgRed.visible = false;
    this.imgIcon.skin = this.txtPrice.text = '';
    this.txtName.text = `${ref.name}(${left}/${ref.count})`;
    ShopPackageItemUtils.showReward(this, ref.reward);
    if (gift.isFree()) ShopPackageItemUtils.showFree(this);
    else if (gift.isExchange()) ShopPackageItemUtils.showExchange(this, ref.cost);
    else ShopPackageItemUtils.showRecharge(this, ref.productId);
    this.btnBuy.visible = left > 0;
    this.imgSoldOut.visible = left <= 0;
    if (left <= 0) this.lbFree.visible = this.boxCost.visible = false;
    this.imgRed.visible = gift.isFree() && left > 0 && isEnabled;
    this.btnBuy.gray = !isEnabled;
    if (!this.hasComeIn) this.comeIn(position);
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

  // ---- taps

  private buy({ target }: PointerEvent) {
    const { activityId, ref } = this.gift;
    if (!DynamicActivityProxy.re.activityIsOpenAndGoing(activityId)) return UIHelper.showTips(Lang.p510);
    if (this.gift.isRecharge()) return this.order(target);
    const send = (count: number) => {
      BeMgr.it.bindCode(target, CmdCode.DynamicRankActivityBuy);
      DyRankActivityProxy.re.sendRankActivityBuy(activityId, ref.refId, count);
    };
    if (this.gift.isFree()) return send(1);
    this.askForCount(send);
  }

  private order(target: PointerEvent['target']) {
    const product = RechargeProxy.re.getRechargeVOByProductId(this.gift.ref.productId);
    if (!product) return UIHelper.showTips(Lang.p356);
    BeMgr.it.bindCode(target, CmdCode.GetGameOrderId);
    RechargeProxy.re.requestGetGameOrderId(product, CmdPayType.DynamicRankActivityType);
  }

  private askForCount(send: (count: number) => void) {
    const { ref, buyCount } = this.gift;
    const most = ref.count > 0 ? ref.count - buyCount : MOST;
    if (most < 0) return UIHelper.showTips(Lang.p434);
    const [price] = ItemUtils.design2itemList(ref.cost);
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog([price])) return;
    ViewMgr.it.pushByName('CommonBuyConfirmDialog2', [null, price, send, null, most]);
  }
}
