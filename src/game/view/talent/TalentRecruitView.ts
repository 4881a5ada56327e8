/**
 * Screen for recruiting (伙伴招募): the player draws talents (staff members) with tickets or points, and puts two on a wish
 * list.
 */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { eITEM_TYPE } from '../../../core/defs/eITEM_TYPE';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { eSysType } from '../../../core/defs/eSysType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { meansToPay } from '../../../core/util/meansToPay';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { Image, Label, Node, PointerEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { TalentRecruitViewUI } from '../../../gen/ui/ui/talent/TalentRecruitViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BreatheEffectScript } from '../../../mg/view/common/BreatheEffectScript';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { DialogViewManager } from '../../../mg/view/common/DialogViewManager';
import { opener } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { getLotteryCost } from '../../../model/lottery/lotteryCost';
import { PoolInfoRefMgr } from '../../../model/lottery/PoolInfoRefMgr';
import { PoolRefMgr } from '../../../model/lottery/PoolRefMgr';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { type DrawResult, TalentRecruitProxy } from '../../../model/talent/TalentRecruitProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { WishTreeCostType } from '../../../runtime/net/protocol/enums';
import { countDown, stopCountDown } from '../common/countDown';

/**
 * Shows one of two prize pools at a time, and nearly everything on the screen follows from the
 * selected `type`. Buttons check the price and the daily limit, then send a request; the prizes
 * arrive later as a notification, which redraws the screen and queues the result dialogs. `update`
 * handles prices and the free draw, `updateContent` the pool's look, wish list and badges, and
 * `updateTenRP` the badges for ten draws. A change of pool needs all three, plus a request for the
 * new pool's data.
 */
declare global {
  interface ScreenArgs {
    TalentRecruitView: number | null | undefined;
  }
}

const { FreeSummon, OnceSummon, TenSummon } = WishTreeCostType;
const { TypeTicket, TypePoint, lotteryIds, lotteryPoolId, TicketId, PointId } = TalentRecruitProxy;
const WISH = 'TalentRecruitWishView';
const GIFT = 3686;
/** Lowest quality of talents that are presented with an animation. */
const FINE = 3;
const GOLD_FRAME = 4;
/**
 * Serves both as the number of draws counted against the daily limit and as the highest ticket
 * count shown in a price.
 */
const DRAWS_AT_ONCE = 10;

export class TalentRecruitView extends BaseMediator<TalentRecruitViewUI> {
  static override readonly NAME = 'TalentRecruitView';
  static override readonly fnId = eFnId.talentRecruit;
  override readonly layout = TalentRecruitViewUI;

  /**
   * The selected prize pool. `poolId`, the prices, the limit and the texts are derived from it, so
   * after changing it the screen has to be redrawn as in `switchPool`.
   */
  private type = TypeTicket;

  private get re() {
    return TalentRecruitProxy.re;
  }

  private get poolId() {
    return lotteryIds[this.type];
  }

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.boxTop, view.boxWays];
    // Only null or undefined falls back to the ticket pool; any number in the arguments is taken
    // as it is.
    this.type = this.getArgs<'TalentRecruitView'>() ?? TypeTicket;
    view.viewRes1.dataSource = eItem.DIAMONDS;
    view.viewRes2.dataSource = PointId;
    view.viewRes3.dataSource = TicketId;
    this.bindButtons();
    for (const arrow of [view.imgLeft, view.imgRight]) arrow.addComponent(BreatheEffectScript);
    // The requests are answered through the reactions further down. The updates after them draw
    // the screen at once from the data already in the proxy.
    this.ask();
    this.re.requestWishListInfo();
    this.updateTenRP();
    this.update();
    this.updateContent();
  }

  /** Switches to the other prize pool if a link asks for it while this screen is open. */
  override onReopen() {
    if ((this.getArgs<'TalentRecruitView'>() ?? TypeTicket) !== this.type) this.switchPool();
  }

  private ask() {
    this.re.requestLotteryInfo(this.type);
  }

  // ---- buttons

  private bindButtons() {
    const { view } = this;
    const on = (node: Node, tapped: (event: PointerEvent) => unknown) => ClickEffect.onTap(node, this, tapped);
    on(view.btnOne, () => this.drawOne());
    on(view.btnTen, () => this.handleConfirmBuy(TenSummon));
    // There are just two pools, so both arrows do the same thing.
    on(view.boxLeft, this.switchPool);
    on(view.boxRight, this.switchPool);
    for (const node of [view.btnWish, view.viewHead0, view.viewHead1]) on(node, (event) => this.openWishes(event));
    on(view.btnAll, opener('TalentRecruitAllView'));
    on(view.btnShop, () => ShopProxy.re.openShopViewById(eShopId.TalentFixShop));
    on(view.btnGift, () => {
      // The gift button needs a way id from the configuration. `updateContent` hides the button
      // when there is none, and this check covers the same case for the tap.
      const way = FunctionOpenRefMgr.it.getFunctionOpenRefById(GIFT)?.getWayRefId;
      if (way) GetWayMgr.it.pushMediatorOfId(way, TalentRecruitView.NAME);
    });
    on(view.btnRate, () => {
      const text = this.type === TypeTicket ? eSysType.probability158 : eSysType.probability159;
      UIHelper.showSysDescView(text, '', Lang.z8);
    });
    view.btnShop.visible = OpenMgr.checkOpenId(eFnId.talentShop);
    RPMgr.setNode(view.btnShop, this.re.getTalentRecruitShopPath());
  }

  private openWishes(event: PointerEvent) {
    // While the wish list is locked, `checkTipsOpen` returns false and the tap ends here. The
    // event is also needed for its target, from which the wish screen is opened.
    if (!OpenMgr.checkTipsOpen(eFnId.talentRecruitWish, event)) return;
    ViewMgr.it.pushFrom(event.target, WISH);
  }

  private switchPool() {
    this.type = this.type === TypeTicket ? TypePoint : TypeTicket;
    // The proxy is asked for the new pool's data, and the lines below redraw at once without
    // waiting. The answer triggers another redraw through `refresh`.
    this.ask();
    this.update();
    this.updateContent();
    this.updateTenRP();
  }

  // ---- prize draws

  private drawOne() {
    // A free draw skips the checks for payment and daily limit in `handleConfirmBuy`.
    if (this.re.hasFreeLotteryByType(this.type)) this.send(FreeSummon);
    else this.handleConfirmBuy(OnceSummon);
  }

  /** Draws prizes if the player can pay and hasn't reached the daily limit. Otherwise, says what is wrong. */
  private handleConfirmBuy(costType: WishTreeCostType) {
    // Only the item part of the price is checked here. If its count is 0, the request is sent
    // without looking at the balance or the daily limit.
    const { id, count } = getLotteryCost(this.poolId, costType).item;
    if (count > 0) {
      if (!meansToPay(id)) return;
      const cost = new ItemVO(id, count);
      // A player who is short of the item gets a tip, the ways to obtain it and a notification,
      // and no request is sent.
      if (ItemUtils.getResItemNum(id) < count) {
        UIHelper.showTips(`${cost.getItemConfig()?.name}${Lang.p16}`);
        UIHelper.showItemGetWay(cost, TalentRecruitView.NAME);
        this.sendNotification(NotifyName.ITEM_NOT_ENOUGH, id);
        return;
      }
      const draws = costType === TenSummon ? DRAWS_AT_ONCE : 1;
      const most = PoolInfoRefMgr.it.getPoolInfoRefById(this.poolId)?.maxNum ?? 0;
      // The daily limit applies to the ticket pool only. With a limit of 100 and 95 draws made,
      // ten more give 105 and are refused, while a single one gives 96 and passes. Without a
      // configuration row the limit is 0, so such a draw is refused.
      if (this.type === TypeTicket && this.re.getDiamondNum(this.type) + draws > most)
        return UIHelper.showTips(Lang.x235);
    }
    this.send(costType);
  }

  private send(costType: WishTreeCostType) {
    this.re.requestLottery(this.type, costType);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.WishTreeInfo, CmdCode.ItemBc], () => this.refresh()),
    ...onAny([CmdCode.WishListInfo, CmdCode.WishListChange, CmdCode.WishListBc], () => this.updateContent()),
    // Carries the outcome of a draw. The screen is redrawn first, so prices and badges are already
    // up to date behind the result dialogs.
    [CmdCode.WishTree]: (result) => {
      // The wish tree and the pets send this notification, too, but with other data.
      if (result?.length !== 3) return;
      this.refresh();
      this.updateTenRP();
      this.showResult(result);
    },
  };

  /**
   * Redraws from the data in the proxy without asking the server. It also runs on each item
   * change, so a request here would be sent every time the player's items change.
   */
  private refresh() {
    this.update();
    this.updateContent();
  }

  /** Shows all prizes. If the best one is a talent of good quality, presents that talent first. */
  private showResult([, , rewards]: DrawResult) {
    // Gives a pair of item type and quality to compare prizes by. An item without a configuration
    // gets 0 for both.
    const rank = (item: ItemVO) => [item.getItemConfig()?.type ?? 0, item.getItemConfig()?.order ?? 0];
    // Sorts a copy, so the array from the notification keeps its order. The higher type comes
    // first, and quality decides only between equal types: with pairs [2, 5] and [3, 1], the
    // second wins because 3 - 2 isn't 0.
    const sorted = [...rewards].sort((a, b) => rank(b)[0] - rank(a)[0] || rank(b)[1] - rank(a)[1]);
    const [best] = sorted;
    const queue = DialogViewManager.ins();
    // The list of all prizes is the last step in either case. It is wrapped in a function so that
    // it can be handed on as a callback and queued only when the talent has been presented.
    const showAll = () =>
      queue.pushWithPriority(DialogViewManager.PriorityTalentRecruitResult, 'TalentRecruitRewardDialog', [sorted]);
    // With no prizes at all, the pair is [0, 0]. Its quality is below `FINE`, so the dialog with
    // all prizes is queued directly.
    const [type, order] = best ? rank(best) : [0, 0];
    if (type !== eITEM_TYPE.talent || order < FINE) return showAll();
    const { PriorityTalentActiveBC, PriorityTalentRecruitEffect } = DialogViewManager;
    const introduce = () =>
      queue.pushWithPriority(PriorityTalentActiveBC, 'TalentGetDialog', [best.itemRefId, undefined, showAll]);
    // Starts a chain in which each screen gets the next step as its callback: the animation runs
    // `introduce` when it closes, and that queues `TalentGetDialog`, which receives `showAll`.
    // Only the best talent is presented like this; other good ones appear just in the final list.
    queue.pushWithPriority(PriorityTalentRecruitEffect, 'TalentRecruitEffectView', [best.itemRefId, introduce]);
  }

  // ---- prices, wish list and badges

  private update() {
    const { view, type } = this;
    const isFree = this.re.hasFreeLotteryByType(type);
    const row = PoolInfoRefMgr.it.getPoolInfoRefById(this.poolId);
    view.lbFree.visible = isFree;
    view.boxCost.visible = !isFree;
    this.showCost(OnceSummon, view.imgCost, view.lbCost);
    this.showCost(TenSummon, view.imgCostTen, view.lbCostTen);
    // `Number.MAX_SAFE_INTEGER` as the free time means that no free draw is coming, so there is
    // nothing to count down to.
    const hasTime = this.re.getLotteryFreeTime(type) < Number.MAX_SAFE_INTEGER;
    view.boxFree.visible = !isFree && hasTime && type === TypeTicket;
    view.boxDiamond.visible = type === TypeTicket;
    // Shows how many draws are left today: a limit of 100 with 95 made leaves 5. Without a row the
    // label keeps its earlier text.
    if (row) view.lbDiamond.text = StringUtil.format(Lang.x234, row.maxNum - this.re.getDiamondNum(type));
    view.lbWindow.text = row?.poolName ?? '';
    // Has to come after `boxFree.visible` is set, because it reads that flag to decide whether to
    // count down.
    this.showFreeTime();
  }

  private showCost(costType: WishTreeCostType, icon: Image, label: Label) {
    const { ticket, item } = getLotteryCost(this.poolId, costType);
    // If the price has a ticket part, icon and number show that part; otherwise they show the
    // item.
    const { id, count } = ticket.count ? ticket : item;
    icon.skin = new ItemVO(id, 1).getItemIcon();
    // The ticket count is capped at ten, so 37 reads "x10" and 3 reads "x3". The count of the
    // other item isn't capped.
    label.text = `x${ticket.count ? Math.min(DRAWS_AT_ONCE, count) : count}`;
  }

  /** Counts down to the next free draw, and updates the buttons when it is available. */
  private showFreeTime() {
    const { boxFree, lbTime } = this.view;
    // Stops the running countdown before anything else. Otherwise it would go on after a switch to
    // a pool without one, where the next line returns early.
    stopCountDown(lbTime);
    if (!boxFree.visible) return;
    const textOf = (left: number) => `${TimerUtils.leftTimer(left, 'hh:mm:ss')}后免费`;
    // At zero, `refresh` runs `update`, which shows the free draw if there is one and comes back
    // here to set the countdown anew.
    countDown(lbTime, this.re.getLotteryFreeTime(this.type), () => this.refresh(), textOf);
  }

  private updateContent() {
    const { view, re, type } = this;
    const isTicket = type === TypeTicket;
    const way = FunctionOpenRefMgr.it.getFunctionOpenRefById(GIFT)?.getWayRefId;
    // The gift button needs three things: the ticket pool, a configured way to the gift, and an
    // unlocked function.
    view.btnGift.visible = isTicket && !!way && OpenMgr.checkOpenId(GIFT);
    view.boxTicket.visible = isTicket;
    view.lbTip.visible = !isTicket;
    view.imgWindow.skin = `ui/talentRecruit/recruit_window_02${isTicket ? '' : '_1'}.png`;
    if (isTicket) this.showWishes();
    const sure = PoolRefMgr.it.getPoolRefById(lotteryPoolId)?.specialTimes ?? 0;
    // With 50 special times and a lottery count of 12, the label reads 50 - 12 + 1 = 39. The
    // special times come from the same configuration row for both pools; only the count depends on
    // the selected one.
    view.lbSure.text = String(sure - re.getLotteryCount(type) + 1);
    RPMgr.setIcon(re.hasFreeLotteryByType(type), view.btnOne);
    // The badge stays on the wish button until the whole wish list is set.
    RPMgr.setIcon(!re.isSetAllWishList(), view.btnWish);
  }

  private showWishes() {
    const { view, re } = this;
    const ids = re.getWishIds();
    [view.viewHead0, view.viewHead1].forEach((head, index) => {
      // An empty slot is passed as 0, the same value that the wish screen uses for it.
      head.setData(ids[index] ?? 0);
      head.setQuality(GOLD_FRAME);
      head.showIfRecruit();
    });
    // Draws from both prize pools count towards unlocking the wish list.
    const total = re.getTotalCount(TypeTicket) + re.getTotalCount(TypePoint);
    const need = re.getWishListUnlockCount();
    // The progress text disappears once the function is open or enough draws have been made,
    // whichever comes first.
    view.lbUnlock.visible = !OpenMgr.checkOpenId(eFnId.talentRecruitWish) && total < need;
    view.lbUnlock.text = StringUtil.format(Lang.p984, need, total, need);
  }

  /**
   * Shows a badge on the button for ten draws if the player can pay for them. The arrows to the other prize pool get a
   * badge if the player can pay for ten draws there.
   */
  private updateTenRP() {
    const { view, re } = this;
    const [tickets, points] = [re.hasTenTicket(), re.hasTenPoint()];
    // Both pools are checked each time, and the two results are swapped with the selection. In the
    // point pool, enough points put the badge on the button for ten draws, and enough tickets put
    // it on the arrows.
    const [here, there] = this.type === TypeTicket ? [tickets, points] : [points, tickets];
    RPMgr.setIcon(here, view.btnTen);
    for (const arrow of [view.boxLeft, view.boxRight]) RPMgr.setIcon(there, arrow);
    // Depends on what the player can pay for, not on the pool being shown, so both updates can run
    // in one call.
    if (tickets) CommonProxy.re.dayFirstUpdate(CommonName.TalentRecruit1);
    if (points) CommonProxy.re.dayFirstUpdate(CommonName.TalentRecruit2);
  }

  override collectGuideNode() {
    const { view } = this;
    this.setGuideUI(CGuideUid.uid53, view.btnOne);
    this.setGuideUI(CGuideUid.uid76, view.btnShop);
    this.setGuideUI(CGuideUid.uid169, view.btnTen);
    this.setGuideUI(CGuideUid.uid185, view.btnClose);
  }
}
