/**
 * Tab page of the rewards screen for the treasure hunt (寻宝), a prize draw: a light runs around a ring of slots, and
 * stops at the drawn reward.
 */
import { ColorConsts } from '../../../core/defs/Colors';
import { eFnId } from '../../../core/defs/eFnId';
import { eSysType } from '../../../core/defs/eSysType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { HtmlUtil } from '../../../core/util/HtmlUtil';
import { meansToPay } from '../../../core/util/meansToPay';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { escapeMarkup, NodeEvent, type PointerEvent, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdDynamicTreasureRspMsg } from '../../../gen/proto/dynamicTreasure_pb';
import { TreasureViewUI } from '../../../gen/ui/ui/treasure/TreasureViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { closeWithActivity } from '../../../mg/view/common/closeWithActivity';
import { controlOf } from '../../../mg/view/common/controlOf';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { showGains } from '../../../model/item/showGains';
import { DynamicTreasureProxy } from '../../../model/treasureHunt/DynamicTreasureProxy';
import { DynamicTreasureRefMgr } from '../../../model/treasureHunt/DynamicTreasureRefMgr';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType, TreasureCostType } from '../../../runtime/net/protocol/enums';
import { countDown, stopCountDown } from '../common/countDown';
import type { TreasureSlotItem } from './item/TreasureSlotItem';

/**
 * Keeps the whole draw in one field, `drawn`: it holds the server's reply while the light runs,
 * and is null otherwise. A tap only sends a request; the reply starts a timer that moves the light
 * from slot to slot until it reaches the drawn one. Then the gains appear and fresh information is
 * requested, which leads to update(). While `drawn` is set, new draws, the rewards dialog and full
 * updates are held back. Slots are numbered from 1 to 12, and their controls are found by this
 * number.
 */
const SLOTS = 12;
/**
 * Time between two steps of the light. A lap around the slots takes 12 × 40 = 480.
 */
const STEP = 40;
/** After a draw, a light runs around the slots and stops at the reward. The light passes at least this many slots. */
const SHORTEST = 18;
const MOST = 99;
const NAME = '#8d7239';
const { FreeTreasure, OnceTreasure, TenTreasure } = TreasureCostType;

export class DynamicTreasureView extends BaseActivityMediator<TreasureViewUI> {
  static override readonly NAME = 'DynamicTreasureView';
  static override readonly fnId = eFnId.DynamicTreasure;
  override readonly layout = TreasureViewUI;

  /** Number of the slot that is lit now. */
  private slot = 1;
  /**
   * Steps made since the present draw began. It grows past a full lap, unlike `slot`.
   */
  private steps = 0;
  /**
   * Also serves as the sign that a draw is running, so it must be set back to null when the light
   * stops.
   */
  private drawn: CmdDynamicTreasureRspMsg | null = null;

  override getActivityType() {
    return CmdEnumActivityType.Treasure;
  }

  override getActivityId() {
    return DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.Treasure)?.activityId ?? '';
  }

  override onInitUI() {
    const { view } = this;
    const { re } = DynamicTreasureProxy;
    // The choice between one draw and ten is saved for the player as the text '1' or '0', and
    // restored here before the prices are shown.
    view.cbTen.selected = CommonProxy.re.getValue(CommonName.DyTreasureChangeTen) === '1';
    view.btnOne.on(NodeEvent.Tap, this, this.draw);
    view.btnFree.on(NodeEvent.Tap, this, () => this.send(FreeTreasure));
    view.btnReward.on(NodeEvent.Tap, this, () => {
      if (!this.drawn) ViewMgr.it.pushByName('DynamicTreasureDailyReward', [this.getActivityId()]);
    });
    view.btnProbability.on(NodeEvent.Tap, this, () => UIHelper.showSysDescView(eSysType.probability156, '', Lang.z8));
    view.cbAnimation.on(NodeEvent.Change, this, () =>
      re.sendDynamicTreasureAnimateButton(this.getActivityId(), !view.cbAnimation.selected),
    );
    view.cbTen.on(NodeEvent.Change, this, this.switchTen);
    const path = RPPathMgr.prePath(eFnId.DynamicTreasure);
    RPMgr.setNode(view.btnFree, RPPathMgr.p2(path, 'Free'));
    RPMgr.setNode(view.btnReward, RPPathMgr.p2(path, 'Reward'));
    this.putLight(1);
    // Draws what the client already knows. The reply to the request below triggers another update
    // with the present state.
    this.update();
    const activityId = this.getActivityId();
    closeWithActivity(this, activityId);
    if (!activityId) return;
    re.sendDynamicTreasureInfo(activityId);
    re.sendDynamicTreasureEnter(activityId);
  }

  override onClose() {
    const activityId = this.getActivityId();
    // If the screen closes during the animation of a draw, requests the new state here instead of after the animation.
    if (activityId && this.drawn) DynamicTreasureProxy.re.sendDynamicTreasureInfo(activityId);
    // Matches the message about entering that onInitUI() sends.
    if (activityId) DynamicTreasureProxy.re.sendDynamicTreasureExit(activityId);
    super.onClose();
  }

  // ---- slots, prices, progress and winners

  private slotAt(index: number) {
    return controlOf<TreasureSlotItem | undefined>(this.view, `slot${index}`);
  }

  private get prices() {
    // Prices and banner belong to the present round, so the row is looked up each time instead of
    // being stored. It can be missing, which callers must allow for.
    return DynamicTreasureRefMgr.it.getTreasureRefById(DynamicTreasureProxy.re.round);
  }

  private update() {
    const { view, prices } = this;
    const { re } = DynamicTreasureProxy;
    for (const row of DynamicTreasureRefMgr.it.getTreasureRewardRefs()) this.slotAt(row.index)?.setData(row);
    view.cbAnimation.selected = !re.animateOpen;
    if (prices) view.imgBanner.skin = `single/welfare/${prices.bg}.jpg`;
    this.showPrice();
    this.showProgress();
    this.showWins();
    const isFree = re.nextFreeTime <= TimerUtils.serverTime;
    // The free button and the paid button take turns: while a free draw is due, neither the paid
    // one nor the countdown is visible.
    view.btnFree.visible = isFree;
    view.btnOne.visible = view.lbFreeTime.visible = !isFree;
    // update() runs often, so the old countdown must end before another one starts, or before the
    // label is left hidden.
    stopCountDown(view.lbFreeTime);
    if (isFree) return;
    // Skips the update while a prize is being drawn, because the screen is updated after the draw anyway.
    const ended = () => this.drawn || this.update();
    // At the end of the countdown, update() runs again, finds the free time reached and brings up
    // the free button.
    countDown(view.lbFreeTime, re.nextFreeTime, ended, (left) => Lang.Lang.l12 + TimerUtils.leftTime(left));
  }

  private showPrice() {
    const { view, prices } = this;
    // Only the first item of each price is used, here as well as in draw().
    const [once] = ItemUtils.design2itemList(prices?.onceCost);
    const [ten] = ItemUtils.design2itemList(prices?.tenCost);
    const isTen = view.cbTen.selected;
    view.lbTen.text = String(ten?.count ?? '');
    view.lbTips.text = isTen ? Lang.p797 : Lang.p798;
    view.imgConsume.skin = once?.getItemIcon() ?? '';
    view.lbConsume.text = String((isTen ? ten : once)?.count ?? '');
  }

  private showProgress() {
    const { lbProgress, btnReward } = this.view;
    const { countDaily } = DynamicTreasureProxy.re;
    const [next] = DynamicTreasureProxy.re.getDailyTaskListByRound();
    // Compares with the first entry of the list. With a goal of 30, 12 draws show (12/30) in the
    // colour for "not reached", and 30 draws already count as reached. An empty list clears the
    // text.
    const isReached = !!next && countDaily >= next.number;
    lbProgress.text = next ? `(${countDaily}/${next.number})` : '';
    lbProgress.color = isReached ? ColorConsts.GREEN6 : ColorConsts.RED6;
    btnReward.skin = isReached ? 'ui/common/sh_hz_1.png' : 'ui/common/sh_hz.png';
  }

  private showWins() {
    const lines = DynamicTreasureProxy.re.getShowInfo().map(({ playerName, reward }) => {
      const [item] = reward ? ItemUtils.server2itemList([reward]) : [];
      // The names are written by players and end up in HTML. Without escaping, a name with a
      // character such as < would be read as markup and could spoil the line.
      const who = HtmlUtil.color(`[${escapeMarkup(playerName)}]${Lang.p801},`, NAME);
      return `${Lang.p800}${who}${item?.itemName ?? ''}×${item?.count ?? 0}`;
    });
    ToolHtmlText.setHtml(this.view.lbWins, lines.join('<br/>'));
  }

  private switchTen() {
    const isTen = this.view.cbTen.selected;
    CommonProxy.re.sendPlayerAppendInfoSave(CommonName.DyTreasureChangeTen, isTen ? '1' : '0');
    // Only the price depends on this choice, so a full update isn't needed.
    this.showPrice();
  }

  // ---- prize draws

  private draw(event: PointerEvent) {
    const isTen = this.view.cbTen.selected;
    const [cost] = ItemUtils.design2itemList(isTen ? this.prices?.tenCost : this.prices?.onceCost);
    // Ignores the tap during a running draw, if the round has no price, or if meansToPay() refuses
    // the item.
    if (this.drawn || !cost || !meansToPay(cost.itemRefId)) return;
    if (ItemUtils.isCostEnough([cost])) this.send(isTen ? TenTreasure : OnceTreasure);
    else this.offer(cost, event);
  }

  private send(costType: TreasureCostType) {
    // The free button calls this directly and so skips the check in draw(). The light doesn't move
    // yet; it waits for the reply.
    if (this.drawn) return;
    DynamicTreasureProxy.re.sendDynamicTreasure(this.getActivityId(), costType);
  }

  /** Opens a dialog where the player can buy the items needed for a draw. */
  private offer({ itemRefId }: ItemVO, event: PointerEvent) {
    // The price of one item comes from the game's constants. If it is missing, no dialog opens,
    // but the notification below is still sent.
    const [price] = ItemUtils.design2itemList(GameUtil.getConstantRefValue('treasureBuyCost'));
    const buy = (count: number) => {
      // The price grows in proportion to the number: at 5 for one item, 3 items cost 15. The
      // player's means are checked for this total before the request.
      const total = new ItemVO(price.itemRefId, price.count * count);
      if (!ItemUtils.checkAndShowConsumeEnoughWithLog([total], event)) return;
      DynamicTreasureProxy.re.sendDynamicTreasureBuy(this.getActivityId(), count);
    };
    if (price) ViewMgr.it.pushByName('CommonBuyConfirmDialog2', [new ItemVO(itemRefId, 1), price, buy, null, MOST]);
    this.sendNotification(NotifyName.ITEM_NOT_ENOUGH, itemRefId);
  }

  private onDrawn(reply: CmdDynamicTreasureRspMsg) {
    // A reply that comes while the light is running must not replace the reward that it is heading
    // for.
    if (this.drawn) return;
    this.showProgress();
    // Without the animation, the light jumps to the slot at once. `drawn` stays null, so nothing
    // is blocked.
    if (!DynamicTreasureProxy.re.animateOpen) return this.putLight(reply.index);
    this.drawn = reply;
    this.steps = 0;
    // The tips on the slots are off while the light runs; step() turns them on again.
    this.enableTips(false);
    // Removes earlier timers of this screen, so that only one loop moves the light.
    timer.clearAll(this);
    timer.loop(STEP, this, this.step);
  }

  private step() {
    const { drawn } = this;
    const made = this.steps++;
    // Moves on by one and wraps around: slot 3 leads to 4, and slot 12 to 12 % 12 + 1 = 1.
    this.putLight((this.slot % SLOTS) + 1);
    // `made` counts the steps before this one, so the light can stop at its 20th step at the
    // earliest. From slot 1 to reward 3, it passes the reward after 2 and 14 steps and stops after
    // 26. The index must be that of a real slot, or the light would run on.
    if (!drawn || this.slot !== drawn.index || made <= SHORTEST) return;
    timer.clear(this, this.step);
    // Must happen before the request below, because the reaction to its reply skips the update as
    // long as a draw is running.
    this.drawn = null;
    this.enableTips(true);
    showGains(drawn.reward, { sort: false });
    DynamicTreasureProxy.re.sendDynamicTreasureInfo(this.getActivityId());
  }

  private putLight(index: number) {
    const slot = this.slotAt(index);
    // Remembers the number because the next draw starts from here, not from slot 1.
    this.slot = index;
    // The frame is placed 8 to the left of and above the slot's corner.
    if (slot) this.view.imgSelect.pos(slot.x - 8, slot.y - 8);
  }

  private enableTips(isOn: boolean) {
    for (let index = 1; index <= SLOTS; index++) {
      const slot = this.slotAt(index);
      if (slot) slot.item.showTipsEnable = isOn;
    }
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.DynamicTreasure]: (reply) => this.onDrawn(reply),
    // Allowed during a draw too, since it changes only the list of winners and not the slots.
    [CmdCode.DynamicTreasureShowBc]: () => this.showWins(),
    ...onAny([CmdCode.DynamicTreasureInfo, CmdCode.DynamicTreasureBuy, CmdCode.DynamicTreasureDailyReward], () => {
      // Skipped during a draw, so that the slots aren't refilled under the moving light. Nothing
      // is lost, because step() asks for the information again at the end.
      if (!this.drawn) this.update();
    }),
  };
}
