/** List entry for a limited pack (限购礼包). Some packs give their reward again every day for some days. */
import { eItem } from '../../../../core/defs/eItem';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { type Button, NodeEvent } from '../../../../engine';
import { host } from '../../../../framework/host';
import { RPMgr } from '../../../../framework/RPMgr';
import { DyLimitBuyGiftItemUI } from '../../../../gen/ui/ui/limitBuyGift/item/DyLimitBuyGiftItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { WxAndIosScript } from '../../../../mg/view/common/WxAndIosScript';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ADProxy } from '../../../../model/ad/ADProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { DyLimitBuyGiftProxy } from '../../../../model/limitBuyGift/DyLimitBuyGiftProxy';
import type { DyLimitBuyGiftVO } from '../../../../model/limitBuyGift/DyLimitBuyGiftVO';
import { type LimitBuyGiftActivityRef, LimitBuyGiftType } from '../../../../model/limitBuyGift/limitBuyGiftTables';
import { GlobalData } from '../../../../model/player/GlobalData';
import { RechargeProxy } from '../../../../model/recharge/RechargeProxy';
import { CmdPayType } from '../../../../runtime/net/protocol/enums';
import { SdkUtils } from '../../../../sdk/SdkUtils';
import { dressButton } from '../../common/dressButton';
import { listGoods } from '../../item/item/listGoods';

/**
 * Draws one pack and acts on its two buttons, of which at most one is visible. `setData` stores
 * the row, and the getters work out stock, rewards and lock from it at each use, so a tap sees the
 * current counts even if the row was drawn earlier. Drawing sets the normal look first and then
 * covers it with a reason if the pack is closed. A tap decides in the order lock, daily reward,
 * free, money, items, which has to match what the button shows.
 */
const DAILY_TAB = 0;
const MONTHLY_TAB = 1;
const { Free, Money, Item } = LimitBuyGiftType;

export interface GiftRow {
  state: DyLimitBuyGiftVO;
  gift: LimitBuyGiftActivityRef;
}

export class DyLimitBuyGiftItem extends DyLimitBuyGiftItemUI {
  override $varName = 'DyLimitBuyGiftItem';
  /**
   * Field initialisers run right after the parent constructor, so `boxMark` has to exist by then.
   */
  private readonly marker = this.boxMark.addComponent(WxAndIosScript);
  private state!: DyLimitBuyGiftVO;
  private gift!: LimitBuyGiftActivityRef;

  constructor() {
    super();
    for (const button of [this.btnTake, this.btnGo]) button.on(NodeEvent.Tap, this, this.onClick);
  }

  /** How many daily rewards of the pack are left. -1 if the pack has none, or was never bought. */
  private get days() {
    return this.state.getDayCount(this.gift);
  }

  /**
   * With a limit of 5 and 2 bought this is 3. It isn't clamped, so compare it with `> 0` or `<=
   * 0`, not with `=== 0`.
   */
  private get stock() {
    return this.gift.limitCount - this.state.getBuyCount(this.gift.refId);
  }

  /**
   * Looked up at each use, because the products can arrive after the row was first drawn.
   */
  private get product() {
    return RechargeProxy.re.getRechargeVOByProductId(this.gift.productId);
  }

  private get isLocked() {
    return this.gift.vipLevel > GlobalData.player.vipLevel;
  }

  /**
   * A money pack whose product isn't known doesn't count as paid here. Once the stock is used up
   * no ad is asked for, so the remaining daily rewards of such a pack are fetched directly.
   */
  private get needsAd() {
    const isBought = this.gift.type === Money && !!this.product;
    return host.isMiniGame && !isBought && this.stock > 0 && DyLimitBuyGiftProxy.re.isAdFreeGift(this.gift);
  }

  setData({ state, gift }: GiftRow) {
    this.state = state;
    this.gift = gift;
    const { name, limitCount, clientPage, type } = gift;
    // A pack with limit 1 that was bought once has no stock, but stays on while daily rewards are
    // left.
    const isOn = this.stock > 0 || this.days > 0;
    const costsItems = type === Item;
    this.lbName.text = clientPage === DAILY_TAB ? name : `${name}(${Math.max(0, this.stock)}/${limitCount})`;
    listGoods(this.listReward, gift.reward);
    this.boxLabel.visible = !!gift.labelContent;
    this.lbLabel.text = gift.labelContent;
    this.imgLabel.skin = gift.labelContent ? `ui/common/dzbs_0${gift.labelPath}.png` : '';
    this.btnTake.visible = isOn && !costsItems;
    this.btnGo.visible = isOn && costsItems;
    this.imgDone.visible = !isOn;
    this.imgAd.visible = isOn && !costsItems && this.needsAd;
    // Rows are filled repeatedly, so the grey that `close` may have set for an earlier pack is
    // removed first.
    this.btnTake.gray = this.btnGo.gray = false;
    // While daily rewards are left the button fetches them, so it must not look like a purchase.
    // The -1 of a pack without such rewards also passes this test.
    const costsMoney = type === Money && this.days <= 0;
    dressButton(this.btnTake, costsMoney ? 'way' : 'main', this.imgAd.visible ? '' : this.priceText());
    this.showPrice(isOn && costsItems && this.days <= 0);
    this.marker.setImgZh(costsMoney && !!this.product);
    this.lbVip.text = costsMoney && isOn ? this.vipText() : '';
    this.lbTip.text = this.hintOf(clientPage);
    // Both calls replace labels set above, so they must come after `dressButton` and `showPrice`.
    // The lock comes last, so its reason wins if both apply.
    if (clientPage === DAILY_TAB && this.days > 0 && !state.getCanGet(gift.refId)) this.close(Lang.m239);
    if (this.isLocked) this.close(StringUtil.format(Lang.w22, gift.vipLevel));
    RPMgr.setIcon(state.isWaiting(gift) && !this.isLocked, costsItems ? this.btnGo : this.btnTake);
  }

  private priceText() {
    // Outstanding rewards come before the type, so a paid pack shows this label instead of its
    // price until they are used up.
    if (this.days > 0) return Lang.p200;
    if (this.gift.type === Free) return Lang.p612;
    const price = this.product?.payConfig.price;
    return price === undefined ? Lang.p118 : `${Lang.local_money_signal}${price}${Lang.p118}`;
  }

  private vipText() {
    const { product } = this;
    return product ? StringUtil.format(Lang.xf71, product.payConfig.vipExp ?? 0) : '';
  }

  private showPrice(isShown: boolean) {
    this.boxPrice.visible = isShown;
    this.btnGo.label = isShown ? '' : Lang.p200;
    // Stops before the cost is read, because packs that don't cost items may have none, and
    // `price` would then be undefined.
    if (!isShown) return;
    const [price] = ItemUtils.design2itemList(this.gift.cost);
    this.imgPrice.skin = price.getItemIcon();
    this.lbPrice.text = String(price.count);
  }

  private hintOf(tab: number) {
    if (tab === DAILY_TAB) return this.daysText();
    const { vipLevel } = this.gift;
    // A locked pack already shows this text on its button, so the hint is left out there.
    return tab === MONTHLY_TAB && vipLevel > 0 && !this.isLocked ? StringUtil.format(Lang.w22, vipLevel) : '';
  }

  private daysText() {
    // A missing value becomes NaN, which fails `rewardDay > 0` below and gives an empty text.
    const rewardDay = Number(this.gift.rewardDay);
    if (this.stock <= 0 && this.days > 0) return `剩余${this.days}${Lang.p71}`;
    return this.stock > 0 && rewardDay > 0 ? StringUtil.format(Lang.zz89, rewardDay) : '';
  }

  /** Greys out the buttons, and shows on them why the pack isn't available now. */
  private close(reason: string) {
    // Changes only the look. Taps still reach `onClick`, which is how a locked pack can lead to
    // the VIP dialog.
    this.boxPrice.visible = this.imgAd.visible = false;
    for (const button of [this.btnTake, this.btnGo] as Button[]) Object.assign(button, { label: reason, gray: true });
  }

  // ---- buttons

  private onClick() {
    const { state, gift } = this;
    if (this.isLocked) return this.showVip();
    const buy = (count: number) => DyLimitBuyGiftProxy.re.sendLimitBuyGiftBuy(state, gift.refId, count);
    const hasAd = this.needsAd;
    // Runs `send` at once if no ad is needed, and otherwise hands it to the ad proxy.
    const behindAd = (send: () => void) => (hasAd ? ADProxy.re.watchAD2(send) : send());
    // Tested before the type, so a tap never buys the pack again while daily rewards are left.
    if (this.days > 0) return behindAd(() => this.fetch());
    if (gift.type === Free) return behindAd(() => buy(1));
    if (gift.type === Money) return this.order();
    this.askForCount(buy);
  }

  private fetch() {
    DyLimitBuyGiftProxy.re.sendLimitBuyGiftActivityDayReward(this.state, this.gift.refId);
  }

  private order() {
    const { product } = this;
    if (!product) return UIHelper.showTips(Lang.p615);
    RechargeProxy.re.requestGetGameOrderId(product, CmdPayType.LimitBuyGiftActivityType);
  }

  private askForCount(buy: (count: number) => void) {
    const { cost, name, reward } = this.gift;
    // Comes first, so neither dialog opens for a player who can't pay.
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(cost)) return;
    const [price] = ItemUtils.design2itemList(cost);
    // Packs for diamonds are bought one at a time after a confirmation. For other items the dialog
    // gets `buy` itself, which takes the count, together with the remaining stock.
    if (price.itemRefId === eItem.DIAMONDS) {
      UIHelper.showBuyPackConfirmView(Lang.p118 + name, cost, () => buy(1));
      return;
    }
    const [goods] = ItemUtils.design2itemList(reward);
    ViewMgr.it.pushByName('CommonBuyConfirmDialog2', [goods, price, buy, null, this.stock, false, Lang.p345]);
  }

  private showVip() {
    // Where top-ups are hidden, a tap on a locked pack does nothing, and even the tip is left out.
    if (SdkUtils.hideRecharge) return;
    const text = StringUtil.format(Lang.w22, this.gift.vipLevel);
    UIHelper.showTips(text);
    ViewMgr.it.pushByName('VipDialog', [text, this.gift.vipLevel]);
  }
}
