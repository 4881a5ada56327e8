/** Screen of the card flip (妙手翻牌): the player turns cards over to get rewards, such as the pieces of a suit. */
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Callback, NodeEvent, type PointerEvent, runCallback } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { FlopMainViewUI } from '../../../gen/ui/ui/flop/FlopMainViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DyActivityUtils } from '../../../model/activity/DyActivityUtils';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { DressHelper } from '../../../model/dress/DressHelper';
import { DressUtil } from '../../../model/dress/DressUtil';
import { CARDS, FlopProxy } from '../../../model/flop/FlopProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { FlopRewardItem } from './item/FlopRewardItem';

/**
 * Shows the board for the current stage, sends the player's flips to the server, and redraws from
 * `FlopProxy` when an answer comes. Opening the screen draws what the proxy already holds, then
 * requests fresh data. A `FlopInfo` or `FlopTakeReward` message rebuilds the board and runs the
 * waiting callback once, while the other messages update just the badges. When the time is over,
 * the badges go off and the two dialogs can't be opened from here.
 */
declare global {
  interface ScreenArgs {
    /** Called when the cards have loaded. */
    FlopMainView: readonly [ready?: Callback] | undefined;
  }
}

export class FlopMainView extends BaseActivityMediator<FlopMainViewUI> {
  static override readonly NAME = 'FlopMainView';
  static override readonly fnId = eFnId.Flop;
  override readonly layout = FlopMainViewUI;

  /**
   * Null if there was no such activity when the screen opened. The board is still drawn then, but
   * without the suit, the name or the countdown, and no data is requested.
   */
  private activity: DynamicActivityVO | null = null;
  /**
   * Waits for the next message that rebuilds the board, and is cleared before it runs.
   */
  private ready: Callback | null = null;

  override getActivityType() {
    return CmdEnumActivityType.Flop;
  }

  override getActivityId() {
    return this.activity?.activityId ?? '';
  }

  override onInitUI() {
    const { view } = this;
    this.activity = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.Flop);
    this.ready = this.getArgs<'FlopMainView'>()?.[0] ?? null;
    view.rules.sysId = eSysType.flop;
    view.viewItem.dataSource = FlopProxy.itemId;
    view.viewDiamond.dataSource = eItem.DIAMONDS;
    view.btnTask.on(NodeEvent.Tap, this, (event: PointerEvent) => this.openPage('FlopTaskView', event));
    view.btnGift.on(NodeEvent.Tap, this, (event: PointerEvent) => this.openPage('FlopGiftView', event));
    opens(view.btnPreview, 'FlopPreRewardDialog', () => this.activity);
    view.btnFlop.on(NodeEvent.Tap, this, this.flipAny);
    // Drawn before the request below is answered, so the player sees the proxy's present state at
    // once. `showBoard` has to cope with a missing stage for this reason.
    this.showBoard();
    if (!this.activity) return;
    this.showLook(this.activity);
    view.titleName.text = this.activity.activityName;
    this.showTime(this.activity);
    FlopProxy.re.sendFlopInfo(this.activity.activityId);
  }

  /**
   * Called when a link to the task or pack dialog is tapped while this screen is open. Reloads the cards first, then
   * opens the dialog.
   */
  override onReopen() {
    // Replaces the callback from the earlier opening, even with null. Without a new callback
    // nothing is requested, and the board stays as it is.
    this.ready = this.getArgs<'FlopMainView'>()?.[0] ?? null;
    if (this.ready && this.activity) FlopProxy.re.sendFlopInfo(this.activity.activityId);
  }

  private showLook({ activityLogo, extend }: DynamicActivityVO) {
    const { boxModel, btnSuit } = this.view;
    // The operator sets the suit's id in `extend`, and the size of the character in `activityLogo`.
    const suitId = Number(extend);
    // Text that is empty, zero or not a number falls back to 1, which keeps the size from the
    // layout.
    const scale = Number(activityLogo) || 1;
    // Multiplies the scale that the box already has: with a layout scale of 1.5 and a factor of
    // 0.8 the result is 1.2. A second call on the same view would apply the factor again.
    boxModel.scale.set(boxModel.scaleX * scale, boxModel.scaleY * scale);
    btnSuit.on(NodeEvent.Tap, this, () => DressUtil.openDressSuitDetailView(suitId, FlopMainView.NAME));
    // An unknown suit id gives an empty list of clothes instead of an error.
    const clothes = ClothingSuitRefMgr.it.getClothingSuitRefById(suitId)?.clothingRefIds ?? [];
    this.setFemaleBg(clothes, this.view.getChildIndex(this.view.boxPage));
    DressHelper.putModelWithSuit(boxModel, suitId);
  }

  /**
   * A missing activity counts as over, so callers needn't check for null themselves.
   */
  private get isOver() {
    return !this.activity || this.activity.getSurplusTime <= 0;
  }

  private showTime(activity: DynamicActivityVO) {
    const { lbTime } = this.view;
    const date = (time: number) => TimerUtils.timeFormat(time, `MM${Lang.p45}dd${Lang.p46}`);
    const from = date(DyActivityUtils.getTaskStartTime(activity));
    const textOf = (left: string) => `${from}-${date(activity.endTime)} ${Lang.y41}${left}`;
    // Time can run out without a server message, so the badges are redrawn here too; `isOver` then
    // turns them off.
    const ended = () => {
      lbTime.text = textOf(Lang.Lang.l5);
      this.showBadges();
    };
    // Passed as a function, so `countDown` can read the activity's present end time instead of a
    // value fixed when the screen opened.
    const end = () => activity.endTime;
    countDown(lbTime, end, ended, (left) => textOf(TimerUtils.leftTime(left, `dd${Lang.p71} hh:mm:ss`)));
  }

  // ---- cards, and turning them over

  private showBoard() {
    const { lbHeading, lbCost, list } = this.view;
    const { re } = FlopProxy;
    const { stage } = re;
    // There may be no stage yet when the screen opens; the heading and the cost are left blank
    // until a later redraw.
    lbHeading.text = stage ? StringUtil.format(Lang.Lang.j6, GameUtil.numberToChinese(stage.refId)) : '';
    const [cost] = ItemUtils.design2itemList(stage?.cost);
    lbCost.text = cost ? StringUtil.format(Lang.y151, cost.count, cost.itemName) : '';
    // Limits the lookup below to the current stage, so an id that isn't among its rewards leaves
    // the card closed.
    const rewards = re.getRef(FlopProxy.FlopRewardRef).filter(({ stageRefId }) => stageRefId === re.stageId);
    // The array index is the card's place on the board, and `flopInfos` maps a place to the id of
    // the reward found there. If it holds just 7 → 101, entry 7 becomes the row with id 101 and
    // the other entries are null, which draws them as card backs.
    const cards = Array.from({ length: CARDS }, (_, index) => {
      const refId = re.flopInfos.get(index);
      return rewards.find((row) => row.refId === refId) ?? null;
    });
    GameUtil.setMouseHandlerList(list, cards, FlopRewardItem, (index: number) => this.flip(index));
    this.showBadges();
  }

  /**
   * The end of the activity overrides the proxy: even if a reward is still reported as claimable,
   * the three badges stay off.
   */
  private showBadges() {
    const { btnGift, btnTask, btnFlop } = this.view;
    const { re } = FlopProxy;
    RPMgr.setIcon(!this.isOver && re.hasGiftRed(), btnGift);
    RPMgr.setIcon(!this.isOver && re.hasTaskRed(), btnTask);
    RPMgr.setIcon(!this.isOver && re.hasCardRed(), btnFlop);
  }

  /** Turns a card over. If `index` is -1, the server chooses the card. */
  private flip(index: number) {
    const { re } = FlopProxy;
    // A card that is already turned over stops here, before the cost is looked at. The value -1 is
    // not a place on the board, so it passes the first test and goes on to the stage and cost
    // checks.
    if (re.flopInfos.has(index) || !re.stage || !ItemUtils.checkAndShowConsumeEnough(re.stage.cost)) return;
    re.sendFlopTakeReward(index);
  }

  private flipAny() {
    // `flip(-1)` can't notice a full board, because -1 is never found among the turned places.
    // This check has to come first.
    if (!FlopProxy.re.hasClosedCard) return UIHelper.showTips(Lang.y123);
    this.flip(-1);
  }

  private openPage(name: 'FlopTaskView' | 'FlopGiftView', { target }: PointerEvent) {
    // Checked on each tap, since the activity may end while the screen is open.
    if (this.isOver) return UIHelper.showTips(Lang.p510);
    ViewMgr.it.pushFrom(target, name);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.FlopInfo, CmdCode.FlopTakeReward], () => {
      // The board is rebuilt before the callback runs, so a dialog opened by the callback lies
      // over up-to-date cards.
      this.showBoard();
      const { ready } = this;
      // Cleared before the call, so that a later message doesn't run it again, and a callback that
      // reopens this screen with a new one doesn't have it wiped out.
      this.ready = null;
      runCallback(ready);
    }),
    ...onAny(
      [
        CmdCode.FlopTakeTaskReward,
        CmdCode.FlopTakeGiftReward,
        CmdCode.FlopTaskUpdateBc,
        CmdCode.PlayerBc,
        CmdCode.ItemBc,
      ],
      () => this.showBadges(),
    ),
  };
}
