/** Screen where players buy privilege cards (特权令) for daily rewards and lasting bonuses. The cards are on a wheel. */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Node, NodeEvent, type RichText } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { PrivilegeViewUI } from '../../../gen/ui/ui/privilege/PrivilegeViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { PrivilegeProxy } from '../../../model/privilege/PrivilegeProxy';
import { type PrivilegeCardRef, PrivilegeRefMgr } from '../../../model/privilege/PrivilegeRefMgr';
import { effectsOf } from '../../../model/privilege/privilegeEffects';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { CircularComponentBuilder } from '../common/component/CircularComponentBuilder';
import type { CircularSelector } from '../common/component/CircularSelector';
import { dressButton } from '../common/dressButton';
import { showStampedItems } from '../item/item/StampedItemBox';
import { PrivilegeItem } from './item/PrivilegeItem';

/**
 * Lets the player pick a card on a wheel and shows the effects, rewards and button of the chosen
 * one. The index in `chosen` is the shared state: `choose` changes it, and `show` redraws the
 * details from it and from the proxies' data. The button runs `act`, which claims the daily reward
 * of a bought card or orders a card that isn't bought yet. `act` redraws nothing itself; the
 * details change when a message listed in `reactions` arrives.
 */
declare global {
  interface ScreenArgs {
    /** Index of the card that is selected first. */
    PrivilegeView: number | undefined;
  }
}

const WHEEL = 494;

/**
 * Both conditions must hold: the card's function is open, and the server has been open for enough
 * days. With `opendays` 7, day 6 is too early and day 7 is enough.
 */
const isReached = ({ fnrefid, opendays }: PrivilegeCardRef) =>
  OpenMgr.checkOpenId(fnrefid) && TimerUtils.distanceOpenServiceDay() >= opendays;

export class PrivilegeView extends BaseMediator<PrivilegeViewUI> {
  static override readonly NAME = 'PrivilegeView';
  static override readonly fnId = eFnId.Privilege;
  override readonly layout = PrivilegeViewUI;

  protected override _isEventSwitch = true;
  private readonly cards = PrivilegeRefMgr.it.getCardRefs().sort((a, b) => a.order - b.order);
  private wheel!: CircularSelector;
  private chosen = 0;

  override shows(place: number) {
    return !place || place === this.chosen;
  }

  override onInitUI() {
    const { view, cards } = this;
    view.btnBuy.on(NodeEvent.Tap, this, this.act);
    this.wheel = CircularComponentBuilder.build(view, WHEEL, new PrivilegeItem());
    this.wheel.visible = view.imgLine.visible = cards.length > 1;
    // The handlers are set before `array`, so they are in place when the wheel gets its cards.
    this.wheel.renderHander = (cell: PrivilegeItem, index: number) => this.showCell(cell, cards[index]);
    this.wheel.selectHander = (index: number) => this.choose(index);
    this.wheel.array = cards;
    const asked = this.getArgs<'PrivilegeView'>() ?? 0;
    // An index outside the list falls back to the first card: with 3 cards, 2 is kept but 5
    // becomes 0. `chosen` is set before the wheel's index, so that `choose` would accept this card
    // even if it isn't available yet.
    this.chosen = asked in cards ? asked : 0;
    this.wheel.selectedIndex = this.chosen;
    this.show();
    // Prices may not be known yet. Until the product is there, the button of an unbought card
    // stays hidden; the `ProductInfo` reaction then draws it.
    RechargeProxy.re.requestRechargeProducts();
  }

  /**
   * These messages redraw only the details of the selected card, not the cells of the wheel.
   */
  protected override readonly reactions = drawsAt(
    [CmdCode.PrivilegeCardInfo, CmdCode.PrivilegeCardDailyReward, CmdCode.PrivilegeCardPayBc, CmdCode.ProductInfo],
    () => this.show(),
  );

  // ---- wheel of privilege cards

  private showCell(cell: PrivilegeItem, card: PrivilegeCardRef) {
    cell.setData(card);
    cell.gray = !isReached(card);
    // The path ends with the card's id, in the same form as the paths that `PrivilegeFn` toggles,
    // so each card has its own badge.
    RPMgr.rebind(cell, RPPathMgr.p2(this.preRPPath(), card.refId));
  }

  /** Selects a card. If the card isn't available yet, only tells the player when it will be. */
  private choose(index: number) {
    const card = this.cards[index];
    // The card that is already selected passes without the check. This lets an unavailable card
    // stay open if the screen was opened with it.
    if (index !== this.chosen && !isReached(card)) {
      // Turns the wheel back to the selected card. If this calls `choose` again, the index equals
      // `chosen`, so it can't end up here a second time.
      this.wheel.selectedIndex = this.chosen;
      const level = FunctionOpenRefMgr.it.getFunctionOpenRefById(card.fnrefid)?.openCondition?.target ?? 1;
      return UIHelper.showTips(StringUtil.format(Lang.s03, card.opendays, level));
    }
    this.chosen = index;
    this.show();
  }

  // ---- selected privilege card

  private get card(): PrivilegeCardRef | undefined {
    return this.cards[this.chosen];
  }

  /**
   * Looked up on each use, so a product list that arrives later is picked up without storing
   * anything here.
   */
  private get product() {
    return RechargeProxy.re.getRechargeVOByProductId(this.card?.productId ?? 0);
  }

  private show() {
    const { view, card } = this;
    if (!card) return;
    view.lbTitle.text = view.lbName.text = card.name;
    const effects = PrivilegeRefMgr.it.getEffectRefs(effectsOf(card));
    // Set anew on each call and before `array`, because the handler holds the effects of this
    // card. An older handler would fill the rows with the texts of the card shown before.
    view.listEffect.renderHandler = (row: Node, index: number) => {
      (row.getChildByName('htmlDesc') as RichText).html = effects[index].desc;
    };
    view.listEffect.array = effects;
    const info = PrivilegeProxy.re.getInfo(card.refId);
    // Both parts are needed: a card that isn't bought never gets stamps, whatever its daily state
    // says.
    const isDone = !!info?.buy && info.dailyReward;
    showStampedItems(view.listReward, card.reward, isDone);
    showStampedItems(view.listDaily, card.dailyReward, isDone);
    this.showButton(!!info?.buy, isDone);
  }

  private showButton(isBought: boolean, isDone: boolean) {
    const { btnBuy, price, lbVipExp } = this.view;
    const config = this.product?.payConfig;
    // There are three states: not bought (price, hidden while the product is unknown), bought with
    // a reward to claim (enabled, with badge), and claimed (gray and disabled).
    btnBuy.visible = isBought || !!config;
    btnBuy.disabled = btnBuy.gray = isDone;
    if (isBought) dressButton(btnBuy, 'main', isDone ? Lang.p201 : Lang.p200);
    else dressButton(btnBuy, 'way', `${Lang.local_money_signal}${config?.price}`);
    price.setImgZh(!isBought);
    lbVipExp.text = !isBought && config ? StringUtil.format(Lang.xf71, config.vipExp ?? 0) : '';
    RPMgr.setIcon(isBought && !isDone, btnBuy);
  }

  private act() {
    const { card, product } = this;
    if (!card) return;
    if (PrivilegeProxy.re.getInfo(card.refId)?.buy) {
      // A bought card never reaches the order below. If no reward is waiting, the tap does
      // nothing.
      if (!PrivilegeProxy.re.isWaiting(card.refId)) return;
      PrivilegeProxy.re.sendPrivilegeCardDailyReward(card.refId);
      return;
    }
    if (!product) return UIHelper.showTips(Lang.p356);
    RechargeProxy.re.requestGetGameOrderId(product, CmdPayType.privilegeCard);
  }
}
