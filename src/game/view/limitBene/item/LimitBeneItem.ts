/**
 * List entry for a benefit pack (限时福利). Packs are free, or cost items or real money. Some are locked until others are
 * bought.
 */
import { ColorConsts } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { LimitBeneItemUI } from '../../../../gen/ui/ui/limitBene/item/LimitBeneItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { LimitBeneProxy } from '../../../../model/limitBenefits/LimitBeneProxy';
import type { LimitBenefitsRef } from '../../../../model/limitBenefits/limitBenefitsTables';
import { RechargeProxy } from '../../../../model/recharge/RechargeProxy';
import { CmdPayType } from '../../../../runtime/net/protocol/enums';
import { showOffer } from '../../activity/offerRow';

/**
 * Fills one list row from a pack's data and handles taps on its button. `setData` keeps the pack
 * and its lock state, and `onTap` reads both later, so a tap acts on the pack the row was given
 * last and does nothing before the first one. A tap is checked in a fixed order: locked, real
 * money, free, items. Prices and counts come from the proxy's state, so the row has to be filled
 * again after a purchase.
 */
export class LimitBeneItem extends LimitBeneItemUI {
  override $varName = 'LimitBeneItem';
  private pack: LimitBenefitsRef | null = null;
  private isLocked = false;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.onTap);
  }

  private get state() {
    return LimitBeneProxy.re.getLimitBeneVO();
  }

  setData(pack: LimitBenefitsRef, index: number) {
    this.pack = pack;
    const { name, reward, maxCount, productId, cost, discount } = pack;
    const bought = this.state.getLimitCount(pack.refId);
    const isSoldOut = bought >= maxCount;
    this.isLocked = this.state.isShowLockDesc(pack.preRefs);
    showOffer(this, { name, reward, num: maxCount, productId, diamond: cost }, bought);
    // A sold-out row keeps the label that `showOffer` left on the button, because a price here
    // would overwrite it.
    if (!isSoldOut) this.btnTake.label = this.priceOf(pack);
    this.imgFirst.visible = index === 0;
    this.imgSecond.visible = index === 1;
    // Being sold out outranks being locked. Exactly one of the lock text and the limit box is
    // visible.
    this.lbLock.visible = this.isLocked && !isSoldOut;
    this.boxLimit.visible = !this.lbLock.visible;
    // With `maxCount` 3 and one bought, the two labels read "2" and "/3)". A count above the
    // maximum still shows 0.
    this.lbLeft.text = String(Math.max(0, maxCount - bought));
    this.lbLeft.color = bought ? ColorConsts.RED8 : ColorConsts.GREEN10;
    this.lbMax.text = `/${maxCount})`;
    this.boxDiscount.visible = discount > 0 && !isSoldOut;
    this.lbDiscount.text = `${discount}${pack.discounTlabel}`;
  }

  private priceOf({ productId, cost }: LimitBenefitsRef) {
    // The negated test also treats an undefined product id as "not sold for money", which
    // `productId <= 0` would not.
    if (!(productId > 0)) return cost ? Lang.p118 : Lang.p612;
    const product = this.state.getPayVO(productId);
    return product
      ? Lang.local_money_signal + product.payConfig.price + Lang.e5
      : StringUtil.format(Lang.p971, productId);
  }

  private onTap(event: PointerEvent) {
    // The local `pack` is what `buy` captures. If the row is given another pack while the
    // confirmation is open, the purchase still goes to the one that was tapped.
    const { pack } = this;
    if (!pack) return;
    if (this.isLocked) return UIHelper.showTips(Lang.x5);
    if (pack.productId > 0) return this.pay(pack.productId);
    const buy = () => {
      void LimitBeneProxy.re.sendLimitBenefitsBuy(this.state.getDynamicActivityVO()?.activityId ?? '', pack.refId, 1);
    };
    // Free packs skip both the check of the player's items and the confirmation.
    if (!pack.cost) return buy();
    if (ItemUtils.checkAndShowConsumeEnoughWithLog(pack.cost, event))
      UIHelper.showBuyPackConfirmView(Lang.p118 + pack.name, pack.cost, buy);
  }

  private pay(productId: number) {
    // Without a loaded product there is nothing to order, so the player only gets a tip.
    const product = this.state.getPayVO(productId);
    if (!product) return UIHelper.showTips(Lang.p641);
    RechargeProxy.re.requestGetGameOrderId(product, CmdPayType.LimitBenefitsActivityType);
  }
}
