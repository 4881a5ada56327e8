/** Screen of the travelling merchant (远方商队), who sells different packs every day. */
import { Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { onAny } from '../../../framework/Mediator';
import { LimitCaravanViewUI } from '../../../gen/ui/ui/activity/LimitCaravanViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy, type TravelMerchantGiftRef } from '../../../model/activity/DynamicActivityProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../../runtime/net/protocol/enums';
import { listGoods } from '../item/item/listGoods';

/**
 * Value of `giftType` for packs sold through `RechargeProxy`; both `showPrice` and `buy` treat a
 * pack with another value as one paid with the items in `cost`.
 */
const FOR_MONEY = 1;

/**
 * `show` draws one pack and `showTime` keeps it current. They call each other: `show` ends with
 * `showTime`, which goes back to `show(0)` if the pack on screen is no longer on sale.
 */
export class LimitCaravanView extends BaseActivityMediator<LimitCaravanViewUI> {
  static override readonly NAME = 'LimitCaravanView';
  static override readonly fnId = eFnId.limitCaravan;
  override readonly layout = LimitCaravanViewUI;

  /**
   * Packs in the order in which the player pages through them. The order stays fixed while the
   * current pack is on sale, so a pack that sells out doesn't jump to the end under the player's
   * finger.
   */
  private packs: TravelMerchantGiftRef[] = [];
  private index = 0;

  /** The activity round that this screen shows: a running one, or one that has ended if none is running. */
  private get activity() {
    const { re } = DynamicActivityProxy;
    const { TravelMerchant } = CmdEnumActivityType;
    // Looked up again at each access instead of being stored, so a screen that stays open picks up
    // a new round.
    return re.getActivityVOs(TravelMerchant)[0] ?? re.getActivityVO(TravelMerchant);
  }

  override getActivityType() {
    return CmdEnumActivityType.TravelMerchant;
  }

  override getActivityId() {
    return this.activity?.activityId ?? '';
  }

  override onInitUI() {
    const { btnBuy, btnPrev, btnNext } = this.view;
    if (this.activity) DynamicActivityProxy.re.resetLimitCaravanRP();
    this.packs = this.packsNow();
    // Leaves before any listener or the timer is set, because `show` reads the current pack
    // without checking that there is one.
    if (!this.packs.length) return this.leave(Lang.t23);
    btnBuy.on(NodeEvent.Tap, this, this.buy);
    btnPrev.on(NodeEvent.Tap, this, () => this.show(this.index - 1));
    btnNext.on(NodeEvent.Tap, this, () => this.show(this.index + 1));
    // The same tick also notices a change of packs while the screen stays open.
    timer.loop(Second, this, this.showTime);
    this.show(0);
  }

  /** Updates the countdown. If a new day or a new activity round has begun, `showTime` also replaces the packs. */
  override onReopen() {
    this.showTime();
  }

  private leave(reason: string) {
    UIHelper.showTips(reason);
    this.destroy();
  }

  /** Returns the packs of today. Packs that are sold out come last. */
  private packsNow() {
    const { activity } = this;
    // A round whose time is up counts as having no packs, which makes both callers close the
    // screen.
    if (!activity || activity.getSurplusTime <= 0) return [];
    const packs = DynamicActivityProxy.re.getLimitCaravanGifts(activity);
    // Being sold out counts as 1 and being on sale as 0, and `sort` decides between equals. With
    // sort 1 sold out and sort 2 still on sale, the second pack comes first.
    return packs.sort((a, b) => Number(leftOf(a) <= 0) - Number(leftOf(b) <= 0) || a.sort - b.sort);
  }

  private get pack() {
    return this.packs[this.index];
  }

  /**
   * `index` must lie within `packs`. The arrow buttons keep to that because they are hidden at the
   * two ends.
   */
  private show(index: number) {
    this.index = index;
    const { pack } = this;
    const { lbTitle, listGift, lbLimit, btnBuy, imgSold, btnPrev, btnNext } = this.view;
    const items = ItemUtils.design2itemList(pack.gift);
    const left = leftOf(pack);
    lbTitle.text = pack.name;
    listGoods(listGift, items);
    GameUtil.setListItemMiddle(listGift, items.length);
    // `leftOf` can be negative, so the label stops at 0.
    lbLimit.text = `${Lang.p872}:${Math.max(0, left)}/${pack.buyLimitCount}`;
    btnBuy.disabled = left <= 0;
    imgSold.visible = left <= 0;
    btnPrev.visible = index > 0;
    btnNext.visible = index < this.packs.length - 1;
    this.showPrice(pack);
    this.showTime();
  }

  private showPrice({ giftType, productId, cost, discount }: TravelMerchantGiftRef) {
    const { lbDiscount, lbNewPrice, lbOldPrice, lbVip } = this.view;
    // `discount` is in ten-thousandths and the result is rounded down. A price of 60 with a
    // discount of 25,000 gives 150, and the label shows 250%.
    const worth = (price: number) => Math.floor((price * discount) / 10_000);
    const isForMoney = giftType === FOR_MONEY;
    lbVip.visible = isForMoney;
    if (isForMoney) {
      // The product may be unknown. The price then shows as 0, the discount as 0% and the old
      // price stays empty, which also hides `imgLine` below.
      const config = RechargeProxy.re.getRechargeVOByProductId(productId)?.payConfig;
      const price = config?.price ?? 0;
      lbDiscount.text = `${config ? Math.floor(discount / 100) : 0}%`;
      lbNewPrice.text = Lang.local_money_signal + price;
      lbOldPrice.text = config ? Lang.local_money_signal + worth(price) : '';
      lbVip.text = `VIP经验+${config?.vipExp ?? 0}`;
    } else {
      // Only the first item of `cost` is shown, so `cost` must contain at least one.
      const [price] = ItemUtils.design2itemList(cost);
      lbDiscount.text = `${Math.floor(discount / 100)}%`;
      lbNewPrice.text = price.count + price.itemName;
      lbOldPrice.text = worth(price.count) + price.itemName;
    }
    this.view.imgLine.visible = !!lbOldPrice.text;
  }

  private showTime() {
    const packs = this.packsNow();
    if (!packs.length) return this.leave(Lang.t25);
    // Compares objects, not ids, so this relies on `getLimitCaravanGifts` returning the same
    // objects on every call.
    if (!packs.includes(this.pack)) {
      // A new day or a new activity round has begun.
      this.packs = packs;
      // `show` calls `showTime` again, but the pack is now in the list, so that call goes on to
      // write the countdown. Hence the return.
      this.show(0);
      return;
    }
    // Counts down to the change of day, not to the end of the round.
    const left = TimerUtils.getDayAfter(1) - TimerUtils.serverTime;
    this.view.lbTime.text = `${TimerUtils.leftTime(left, `dd${Lang.p71} hh:mm:ss`)} ${Lang.t24}`;
  }

  private buy() {
    const { refId, giftType, productId, cost } = this.pack;
    if (leftOf(this.pack) <= 0) return;
    if (giftType === FOR_MONEY) {
      const product = RechargeProxy.re.getRechargeVOByProductId(productId);
      if (!product) return UIHelper.showTips(Lang.p356);
      RechargeProxy.re.requestGetGameOrderId(product, CmdPayType.TravelMerchantGift);
      return;
    }
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(cost)) return;
    // `refId` and `cost` are those of the pack on screen at the tap, so paging or a redraw while
    // the question is open doesn't change which pack is bought.
    UIHelper.showBuyPackConfirmView(Lang.p118 + Lang.y83, cost, () =>
      DynamicActivityProxy.re.sendTravelMerchantGiftBuy(this.getActivityId(), refId),
    );
  }

  /**
   * `ProductInfo` is here because `showPrice` takes prices from `RechargeProxy`. Redrawing keeps
   * the index, so the player stays on the pack just bought.
   */
  protected override readonly reactions = onAny(
    [CmdCode.TravelMerchantGiftBuy, CmdCode.TravelMerchantGiftBuyBc, CmdCode.ProductInfo],
    () => {
      if (this.pack) this.show(this.index);
    },
  );

  /** Reports that this screen has closed, so that the next pop-up after login can open. */
  override finalClose() {
    if (!DynamicActivityProxy.re.hasLimitCaravanGift()) EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
    EventCenter.eventAll(NotifyName.LIMIT_CARAVAN_GIFT_CLOSE);
  }
}

/**
 * A pack without a purchase record counts as bought 0 times: a limit of 2 gives 2, and after one
 * purchase 1.
 */
function leftOf({ refId, buyLimitCount }: TravelMerchantGiftRef) {
  return buyLimitCount - (DynamicActivityProxy.re.getLimitCaravanGiftMap().get(refId)?.buyCount ?? 0);
}
