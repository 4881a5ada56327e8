/** Screen where the player buys monthly cards (月卡) and claims their daily rewards. Each card has a tab. */
import { MonthlyCardRefMgr } from '../../../core/config/MonthlyCardRefMgr';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eReceiveStatus } from '../../../core/defs/eReceiveStatus';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Button, NodeEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { MonthCardDialogUI } from '../../../gen/ui/ui/activity/MonthCardDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ActivityProxy } from '../../../model/activity/ActivityProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import type { RechargeVO } from '../../../model/recharge/RechargeVO';
import { VehicleRefMgr } from '../../../model/vehicle/config/VehicleRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { CommonTagBtn2 } from '../common/item/CommonTagBtn2';
import { listGoods } from '../item/item/listGoods';
import { showProgress } from '../vip/vipProgress';
import { monthCardCtrl, TAB_CARDS } from './monthCardCtrl';

declare global {
  interface ScreenArgs {
    /** Index of the tab that opens first. */
    MonthCardDialog: number | undefined;
  }
}

const { notReceive, canReceive } = eReceiveStatus;
/** A card can be renewed when it has at most this many days left. */
const RENEWAL = 10;
/** Horizontal position of the first price if the card has two prices. */
const ASIDE = -170;

/**
 * The selected tab's index is the only state kept here. The getters look up card, record and
 * products from it at each read, and show draws them. Server answers arrive through reactions,
 * which call show again, so the screen may first appear with incomplete data.
 */
export class MonthCardDialog extends BaseMediator<MonthCardDialogUI> {
  static override readonly NAME = 'MonthCardDialog';
  static override readonly fnId = eFnId.monthCard;
  override readonly layout = MonthCardDialogUI;

  /**
   * An index into TAB_CARDS, not the id of a card.
   */
  private chosen = 0;

  override shows(tab: number) {
    return !tab || tab === this.chosen;
  }

  override onInitUI() {
    const { view } = this;
    for (const card of TAB_CARDS) {
      const tab = new CommonTagBtn2();
      tab.setVarNameAndData(`tabCard${card}`, MonthlyCardRefMgr.it.getMonthlyCardRefById(card)?.name ?? '');
      // Makes the tabs and the gaps between them fill the bar exactly. With a width of 620, a
      // space of 20 and two tabs, each is 640 / 2 - 20 = 300 wide, and 300 + 20 + 300 = 620.
      tab.size((view.tab.width + view.tab.space) / TAB_CARDS.length - view.tab.space, view.tab.height);
      view.tab.addItem(tab);
    }
    // Set before selectedIndex below, so that the handler is in place when the first tab is
    // selected.
    view.tab.selectHandler = (index: number) => this.choose(index);
    view.btnBuy.on(NodeEvent.Tap, this, this.buy);
    view.btnBuy2.on(NodeEvent.Tap, this, () => this.order(this.product2));
    for (const button of [view.btnGet, view.btnRenewGet]) button.on(NodeEvent.Tap, this, this.claim);
    const asked = this.getArgs<'MonthCardDialog'>() ?? 0;
    // The in operator tests whether the index exists in the list. With two cards, 1 is accepted,
    // while 2 falls back to the first tab.
    view.tab.selectedIndex = asked in TAB_CARDS ? asked : 0;
    showProgress(view);
    // Both requests are sent without waiting. Their answers redraw the screen through reactions.
    ActivityProxy.re.sendMonthlyCardInfo();
    RechargeProxy.re.requestRechargeProducts();
  }

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.PaySuccess, CmdCode.PlayerBc], () => showProgress(this.view)),
    ...onAny(
      [CmdCode.MonthlyCardInfo, CmdCode.MonthlyCardBc, CmdCode.MonthlyCardDailyReward, CmdCode.ProductInfo],
      () => {
        showProgress(this.view);
        this.show();
      },
    ),
  };

  private choose(index: number) {
    this.chosen = index;
    this.show();
  }

  // ---- the monthly card on the selected tab

  private get card() {
    return MonthlyCardRefMgr.it.getMonthlyCardRefById(TAB_CARDS[this.chosen]);
  }

  /**
   * May be missing, for example before the card information has arrived. Readers then fall back to
   * notReceive and zero days.
   */
  private get record() {
    return ActivityProxy.re.getMonthCard(TAB_CARDS[this.chosen]);
  }

  private get product() {
    return RechargeProxy.re.getRechargeVOByProductId(this.card?.productId ?? 0);
  }

  /**
   * The second price is optional. A card without productId2 looks up 0, and showButtons hides the
   * second box if no product is found.
   */
  private get product2() {
    return RechargeProxy.re.getRechargeVOByProductId(this.card?.productId2 ?? 0);
  }

  /** Days until the card ends. Infinite if it never ends. */
  private get daysLeft() {
    const { card, record } = this;
    // A card without a number of days, or a record with a negative one, never ends. Infinity keeps
    // the comparisons with RENEWAL and 0 valid without a special case.
    if (!card?.days || (record && record.days < 0)) return Number.POSITIVE_INFINITY;
    // The days are counted from the zeroPoint of the start time, not from the start time itself.
    const end = TimerUtils.zeroPoint(Number(record?.effectTime ?? 0)) + (record?.days ?? 0) * Day;
    // A part of a day counts as a whole one: 2.3 days give 3. The result stays above 0 until the
    // end is reached.
    return Math.ceil((end - TimerUtils.serverTime) / Day);
  }

  private show() {
    const { view, card } = this;
    // Without a config row for the tab there is nothing to draw, and the view keeps what it
    // showed.
    if (!card) return;
    monthCardCtrl.checkMonthCardTab(view.tab.items);
    view.lbName.text = card.name;
    view.htmlDesc.html = card.desc;
    view.imgRole.skin = `ui/monthCard/role${card.refId}.png`;
    // The role picture is hidden if the card's showTalent refers to a vehicle.
    view.imgRole.visible = !VehicleRefMgr.it.getVehicleRefById(card.showTalent ?? 0);
    listGoods(view.listReward, card.mainReward);
    listGoods(view.listDaily, card.dailyReward);
    this.showDays();
    this.showButtons();
  }

  private showDays() {
    const { view, daysLeft } = this;
    // A card with a start time shows the days left, and one without shows its full length from the
    // config.
    const isHeld = Number(this.record?.effectTime ?? 0) > 0;
    const days = isHeld ? `${Lang.p210}${daysLeft}${Lang.p156}` : `${Lang.p211}${this.card?.days}${Lang.p156}`;
    // Checked last so that it overrides both texts. Otherwise the word Infinity could appear in
    // the label.
    const text = daysLeft === Number.POSITIVE_INFINITY ? Lang.p207 : days;
    // The first two characters become the heading and the rest the value, so the language texts
    // must start with a heading of exactly two characters. Both pairs of labels are filled because
    // showButtons decides which box is visible.
    view.lbDayHead.text = view.lbRenewHead.text = text.slice(0, 2);
    view.lbDay.text = view.lbRenewDay.text = text.slice(2);
  }

  /** Shows the button for the daily reward, and the prices if the card can be bought or renewed. */
  private showButtons() {
    const { view, product, product2, daysLeft } = this;
    const status = this.record?.status ?? notReceive;
    const isHeld = status !== notReceive;
    const isEnding = daysLeft <= RENEWAL;
    // A held card with 25 days left shows only btnGet. With 4 days left, boxRenew takes its place
    // and the prices appear too. At 0 or less both are hidden and only the prices remain. A card
    // that never ends keeps btnGet and shows no prices.
    view.btnGet.visible = isHeld && !isEnding;
    view.boxRenew.visible = isHeld && isEnding && daysLeft > 0;
    // Both claim buttons get the same state, so it does not matter which of them is visible.
    for (const button of [view.btnGet, view.btnRenewGet]) this.showClaim(button, status === canReceive);
    const isSold = !isHeld || isEnding;
    // The products may still be loading. Until then the box stays hidden, and the reaction to
    // ProductInfo draws it.
    view.boxBuy.visible = isSold && !!product;
    view.boxBuy2.visible = isSold && !!product2;
    // Centred when it stands alone, moved left to make room when there is a second price.
    view.boxBuy.centerX = view.boxBuy2.visible ? ASIDE : 0;
    view.btnBuy.gray = this.isTooEarly;
    view.btnBuy.label = priceOf(product) + (status === canReceive ? Lang.p206 : '');
    view.btnBuy2.label = priceOf(product2);
    view.lbVip1.text = vipExpOf(product);
    view.lbVip2.text = vipExpOf(product2);
  }

  private showClaim(button: Button, canClaim: boolean) {
    button.label = canClaim ? Lang.p200 : Lang.xf73;
    button.gray = !canClaim;
    RPMgr.setIcon(canClaim, button);
  }

  // ---- buying and claiming

  /** True if it is too early to buy this card: some cards go on sale only some days after the server has opened. */
  private get isTooEarly() {
    // A card without opendays counts as 1. With opendays 3, a distance of 2 is too early and 3 is
    // not.
    return TimerUtils.distanceOpenServiceDay() < (this.card?.opendays ?? 1);
  }

  private buy() {
    // The button is only gray in this case, so a tap still gets an answer that names the required
    // day.
    if (this.isTooEarly) return UIHelper.showTips(StringUtil.format(Lang.x232, this.card?.opendays));
    this.order(this.product);
  }

  private order(product: RechargeVO | null | undefined) {
    // No order is made while the product is unknown, for instance before the list has loaded.
    if (!product) return;
    RechargeProxy.re.requestGetGameOrderId(product, CmdPayType.MonthlyCard);
  }

  private claim() {
    // Only a reward that is ready is requested. The button's new state comes with the server's
    // answer, not from here.
    if (this.record?.status !== canReceive) return;
    ActivityProxy.re.sendMonthlyCardDailyReward(TAB_CARDS[this.chosen]);
  }
}

/**
 * A missing product gives an empty text, so labels can be joined without a check. This constant
 * and the next stand below the class, which works because only its methods use them, after the
 * module has loaded.
 */
const priceOf = (product: RechargeVO | null | undefined) =>
  product ? `${Lang.local_money_signal}${product.payConfig.price}` : '';
const vipExpOf = (product: RechargeVO | null | undefined) =>
  product ? StringUtil.format(Lang.xf71, product.payConfig.vipExp ?? 0) : '';
