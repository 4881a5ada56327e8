/**
 * List entry for a task or a pack that gives rings to throw into the magpie tree (鹊桥许愿). Some packs are only for
 * players who have paid enough real money.
 */
import { eGetWay } from '../../../../core/defs/eGetWay';
import { Lang } from '../../../../core/text/Lang';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { LimitLotteryActivityTaskItemUI } from '../../../../gen/ui/ui/limitLottery/item/LimitLotteryActivityTaskItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import { LimitLotteryProxy } from '../../../../model/limitLottery/LimitLotteryProxy';
import type { LimitLotteryGiftRef, LimitLotteryTaskRef } from '../../../../model/limitLottery/limitLotteryTables';
import { RechargeProxy } from '../../../../model/recharge/RechargeProxy';
import { CmdPayType } from '../../../../runtime/net/protocol/enums';
import { showReward, showState, stillCounts, targetOf } from '../../activity/claimRow';
import { showStack } from '../../common/component/showStack';
import { dressButton } from '../../common/dressButton';

/**
 * Looked up on each use rather than stored, so entries work with the state that the proxy holds at
 * that moment.
 */
const state = () => LimitLotteryProxy.re.getLimitLotteryVO();
const activityId = () => state().getDynamicVO()?.activityId ?? '';

/**
 * One entry class serves two kinds of row. setData stores the row as either a task or a pack and
 * fills the shared controls accordingly; the handler of the take button then looks at which of the
 * two is set. Tasks are claimed with a single request, while packs go through checks that end in a
 * free request, a confirmation dialog or a real-money order.
 */
export class LimitLotteryActivityTaskItem extends LimitLotteryActivityTaskItemUI {
  override $varName = 'LimitLotteryActivityTaskItem';
  /**
   * After setData, exactly one of task and gift is set. Before it, both are null.
   */
  private task: LimitLotteryTaskRef | null = null;
  private gift: LimitLotteryGiftRef | null = null;

  constructor() {
    super();
    this.btnGo.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number(this.task?.targetLocation), event),
    );
    this.lbVip.text = '';
    // The kind of row is decided at the time of the tap, so one listener is enough however often
    // the entry gets a new row.
    this.btnTake.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      this.task ? this.onTask(this.task) : this.onGift(event),
    );
  }

  setData(row: LimitLotteryTaskRef | LimitLotteryGiftRef) {
    // Both are cleared first because an entry can get a row of the other kind. A task left over
    // from before would win in the tap handler, and tapping a pack would claim that task.
    this.task = this.gift = null;
    // Only pack rows are expected to have a giftId, and this test also narrows the type for both
    // branches.
    if ('giftId' in row) this.setData1(row);
    else this.showTask(row);
  }

  // ---- entry for a task

  private showTask(task: LimitLotteryTaskRef) {
    this.task = task;
    const { refId, typeDesc, reward, finishCondition, targetLocation } = task;
    this.boxPrice.visible = false;
    const isOn = stillCounts(activityId());
    const title = `${typeDesc}(${state().getTaskGuage(refId)}/${targetOf(finishCondition)})`;
    showReward(this, title, reward);
    // The location is a string, so it is converted first. '0' or text that isn't a number fails
    // the comparison, and the entry then offers no link.
    const canGo = Number(targetLocation) > 0 && isOn;
    // On the activity's last day, tasks give prizes instead of rings, so the button says 抽取 (draw).
    const words = isOn ? { claim: Lang.p793, waits: Lang.t6 } : { claim: '抽取', waits: Lang.p905 };
    showState(this, state().getTaskState(refId), canGo, words);
  }

  private onTask({ refId }: LimitLotteryTaskRef) {
    void LimitLotteryProxy.re.sendLimitLotteryTaskReward(activityId(), refId);
  }

  // ---- entry for a pack

  private get stock() {
    // With a limit of 3 and 1 bought today, 2 are left. Without a pack the result is 0, which
    // reads as sold out.
    return this.gift ? this.gift.buyLimit - state().getBuyCountDaily(this.gift.giftId) : 0;
  }

  /** True if the player hasn't paid enough real money yet to unlock this pack. */
  private get isAhead() {
    // A vipExp of 0 means no condition. The comparison is strict, so a player with exactly the
    // required amount has the pack unlocked.
    return !!this.gift?.vipExp && this.gift.vipExp > state().getVipExp();
  }

  /**
   * True on the activity's last day. Packs with rings aren't available then, because players can't use rings to draw
   * prizes any more.
   */
  private get isMissed() {
    return !stillCounts(activityId());
  }

  /**
   * Null for packs without a positive productId, which are free or paid for with items.
   */
  private get product() {
    const { productId = 0 } = this.gift ?? {};
    return productId > 0 ? RechargeProxy.re.getRechargeVOByProductId(productId) : null;
  }

  setData1(gift: LimitLotteryGiftRef) {
    this.gift = gift;
    const { desc, buyLimit, cost, productId, reward, vipExp } = gift;
    // These getters read this.gift, so they must come after the assignment above.
    const { stock, isAhead, isMissed } = this;
    const [price] = ItemUtils.design2itemList(cost);
    // Free means neither an item price nor a real-money product. The price is undefined if the
    // cost yields no items.
    const isFree = !price && productId <= 0;
    // Packs with a payment condition show progress towards it, capped at the goal: 680 of 1000
    // gives "680/1000", and 1200 gives "1000/1000". Other packs show the remaining stock, which
    // never drops below 0 on screen.
    const count = vipExp ? `${Math.min(state().getVipExp(), vipExp)}/${vipExp}` : `${Math.max(0, stock)}/${buyLimit}`;
    showReward(this, `${desc}(${count})`, reward);
    // Set explicitly, as are the two buttons below, because this entry may have shown a task
    // before and still have that look.
    this.imgDone.visible = false;
    // A real-money pack hides the item price even if it has one, since its price is written on the
    // button.
    this.boxPrice.visible = !!price && productId <= 0;
    if (price) {
      showStack(this.imgPrice, this.lbPrice, price);
    }
    const canTake = isFree && stock > 0 && !isAhead && !isMissed;
    this.imgBg.skin = canTake ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.btnTake.visible = true;
    this.btnGo.visible = false;
    const isOff = stock <= 0 || isMissed;
    // Sold out or missed wins over everything else. Of the remaining packs, locked and paid ones
    // get the 'way' look, and 'main' is left for free packs that can be taken now.
    dressButton(this.btnTake, isOff ? 'off' : isAhead || !isFree ? 'way' : 'main', this.labelOf(isFree));
    // The button stays enabled even when grey, because onGift answers such taps with a tip that
    // gives the reason.
    this.btnTake.disabled = false;
    this.btnTake.gray = isOff;
    RPMgr.setIcon(canTake, this.btnTake);
  }

  /**
   * The order of the checks decides which reason is shown when several apply: locked comes first,
   * then sold out, then missed. The money price appears only if none of them applies and the
   * product has a payConfig.
   */
  private labelOf(isFree: boolean) {
    if (this.isAhead) return this.isMissed ? Lang.p905 : Lang.b13;
    if (this.stock <= 0) return isFree ? Lang.p201 : Lang.p960;
    if (this.isMissed) return Lang.p362;
    const config = this.product?.payConfig;
    if (config) return Lang.local_money_signal + config.price;
    return isFree ? Lang.p200 : Lang.p118;
  }

  /**
   * Goes from reasons to refuse towards ways to pay: activity over, sold out, locked, real money,
   * free, and finally item cost. Each step returns, so the later ones can rely on the earlier
   * checks.
   */
  private onGift(event: PointerEvent) {
    const { gift, stock } = this;
    if (!gift) return;
    const { giftId, cost, productId } = gift;
    // A missing activity counts as closed, because its closing time falls back to 0.
    const isOver = (state().getDynamicVO()?.closeTime ?? 0) <= TimerUtils.serverTime;
    if (isOver || this.isMissed) return UIHelper.showTips(Lang.p510);
    if (stock <= 0) return UIHelper.showTips(cost || productId > 0 ? Lang.y42 : Lang.p201);
    if (this.isAhead) return GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWay.RECHARGE_DIAMOND, event);
    // Real-money packs leave here with an order, so the purchase request below is sent only for
    // free packs and those with an item cost.
    if (productId > 0) return this.order();
    const send = (count: number) => {
      if (!ItemUtils.checkAndShowConsumeEnough(cost, count)) return;
      void LimitLotteryProxy.re.sendLimitLotteryBuy(activityId(), giftId, count);
    };
    // A free pack needs no confirmation, so one is requested straight away.
    if (!cost) return send(1);
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(cost, event)) return;
    const [price] = ItemUtils.design2itemList(cost);
    // The first argument is null where the pearl exchange passes its goods, so this dialog gets
    // the price but no item to show.
    ViewMgr.it.pushByName('CommonBuyConfirmDialog2', [null, price, send, null, stock]);
  }

  private order() {
    const { product } = this;
    if (!product) return UIHelper.showTips(Lang.p356);
    RechargeProxy.re.requestGetGameOrderId(product, CmdPayType.LimitLotteryActivityType);
  }
}
