/** Screen of the payment multiplier (充值扭蛋): the player draws a ball that multiplies the next payment's diamonds. */
import { Day } from '../../../core/defs/Constants';
import { DynamicActivityNames } from '../../../core/defs/DynamicActivityNames';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { RechargeEggState } from '../../../core/defs/RechargeEggState';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { WelfareRechargeEggViewUI } from '../../../gen/ui/ui/rechargeEgg/WelfareRechargeEggViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { DyRechargeEggProxy } from '../../../model/rechargeEgg/DyRechargeEggProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { EggTicker } from './EggTicker';
import { eggDates } from './eggDates';
import type { WelfareRechargeEggBallItem } from './item/WelfareRechargeEggBallItem';

/**
 * Draws the state that `DyRechargeEggProxy` holds and keeps little itself: the activity, the
 * ticker and the price of the next change. `onInitUI` first draws what the proxy already has and
 * then asks the server. The info reply draws again and starts the ticker. Taps on the two main
 * buttons send requests or explain why they can't, and the replies lead back to `refresh`. The
 * proxy's state decides whether the action button draws a ball, leads to the payment screen or
 * takes the reward.
 */
const { notLottery, isLottery, isRecharge } = RechargeEggState;
/**
 * A prize is a factor that multiplies the diamonds of a payment. It is stored in ten-thousandths: this number means a
 * factor of 1.
 */
const ONCE = 10_000;

export class WelfareRechargeEggView extends BaseActivityMediator<WelfareRechargeEggViewUI> {
  static override readonly NAME = 'WelfareRechargeEggView';
  static override readonly fnId = eFnId.rechargeEgg;
  override readonly layout = WelfareRechargeEggViewUI;

  override readonly outlasts = true;

  /**
   * Null until `onInitUI` finds a running activity, and again after closing. In both cases `left`
   * gives 0 and `refresh` does nothing, so a late reply can't draw on a closed screen.
   */
  private activity: DynamicActivityVO | null = null;
  private ticker: EggTicker | null = null;
  /** Price in diamonds for replacing the prizes of the draw, or 0 if this is free. */
  private price = 0;

  override getActivityType() {
    return CmdEnumActivityType.rechargeEgg;
  }

  override getActivityId() {
    return this.activity?.activityId ?? '';
  }

  override onInitUI() {
    const { view } = this;
    // Balls stay hidden until `showBalls` finds a row for them, so the early return below leaves
    // none in view.
    for (const ball of this.balls) ball.visible = false;
    view.drawn.visible = false;
    view.viewRes.dataSource = eItem.DIAMONDS;
    view.imgPrice.skin = view.imgReward.skin = new ItemVO(eItem.DIAMONDS).getItemIcon();
    this.activity = this.running;
    // Leaves before the tap handlers, the ticker and the info request exist. As `activity` stays
    // null, `onClose` sends no exit request for this case.
    if (!this.activity) {
      UIHelper.showTips(Lang.p510);
      this.destroy();
      return;
    }
    view.titleName.text = this.activity.activityName;
    view.btnAction.on(NodeEvent.Tap, this, this.act);
    view.btnChange.on(NodeEvent.Tap, this, this.change);
    view.btnHelp.on(NodeEvent.Tap, this, () => UIHelper.showSysDescView(eSysType.rechargeEgg));
    this.ticker = new EggTicker(view.boxPanel, view.boxLog);
    this.refresh();
    this.ask();
  }

  private get running() {
    return DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.rechargeEgg);
  }

  private ask() {
    DyRechargeEggProxy.re.requestRechargeEggInfo(this.getActivityId());
  }

  /**
   * The exit request depends on `activity`, so the fields are cleared after that check and not
   * before it.
   */
  override onClose() {
    this.ticker?.stop();
    if (this.activity) DyRechargeEggProxy.re.requestRechargeEggExit();
    this.activity = this.ticker = null;
    super.onClose();
  }

  private get balls() {
    return this.view.boxBalls.children as WelfareRechargeEggBallItem[];
  }

  /**
   * Time until the activity closes, in the same unit as `Day`. Zero or less means that it has
   * ended, and both buttons then show a tip instead of sending anything.
   */
  private get left() {
    return this.activity ? this.activity.closeTime - TimerUtils.serverTime : 0;
  }

  // ---- balls to draw, and buttons

  private refresh() {
    const { activity } = this;
    if (!activity) return;
    const { lbDates, lbCount, lbTime } = this.view;
    lbDates.text = eggDates(activity);
    // `extend` holds the total number of draws as text. With "3" and a `lotteryCount` of 1, the
    // label gets 2.
    lbCount.text = StringUtil.format(
      Lang.p840,
      Number.parseInt(activity.extend, 10) - DyRechargeEggProxy.re.lotteryCount,
    );
    // A function instead of a fixed number: it reads the field when called, so it follows an
    // activity that was replaced on a refresh, and gives 0 once the screen has closed.
    const end = () => this.activity?.closeTime ?? 0;
    const textOf = (left: number) => Lang.y41 + TimerUtils.leftTime(left, `d${Lang.p71}hh:mm:ss`);
    countDown(lbTime, end, Lang.p510, textOf);
    this.showBalls();
    this.showChange();
    this.showAction();
  }

  private showBalls() {
    const { curBallIds, curBallId, refDict } = DyRechargeEggProxy.re;
    const { drawn, imgNone } = this.view;
    // The default of 0 stands for places beyond the end of `curBallIds`. An id without a row in
    // `refDict` hides its ball, so data is set on a ball just when there is some.
    const show = (ball: WelfareRechargeEggBallItem, refId = 0) => {
      const row = refDict.get(refId);
      ball.visible = !!row;
      if (row) ball.setData(row);
    };
    for (const [index, ball] of this.balls.entries()) show(ball, curBallIds[index]);
    show(drawn, curBallId);
    imgNone.visible = !drawn.visible;
  }

  /**
   * One row for each change, in order: the row at index `changeCount` prices the next change, and
   * the number of rows is the limit.
   */
  private get costs() {
    return DyRechargeEggProxy.re.getRef(DyRechargeEggProxy.rechargeEggCostRef);
  }

  private showChange() {
    const { lbFree, boxPrice, lbPrice, lbNoMore, btnChange } = this.view;
    const { changeCount } = DyRechargeEggProxy.re;
    // Counts the rows without a cost. Comparing this number with `changeCount` is right as long as
    // the free rows come first. With 2 free rows and 1 change made, the label shows 1 left; after
    // 2 changes, the row at index 2 sets the price.
    const free = this.costs.filter(({ cost }) => !cost).length;
    const isUsedUp = changeCount >= this.costs.length;
    const isFree = !isUsedUp && changeCount < free;
    // The used-up case must be ruled out first, because `costs[changeCount]` is then past the end
    // of the list. The first item of the cost gives the price.
    this.price = isUsedUp || isFree ? 0 : ItemUtils.design2itemList(this.costs[changeCount].cost)[0].count;
    lbFree.visible = isFree;
    lbFree.text = `${Lang.p841}:${free - changeCount}`;
    boxPrice.visible = this.price > 0;
    lbPrice.text = String(this.price);
    lbNoMore.visible = isUsedUp;
    btnChange.disabled = btnChange.gray = isUsedUp;
  }

  private showAction() {
    const { btnAction, boxReward, lbReward } = this.view;
    const { state, curBallId, refDict, rewardNum } = DyRechargeEggProxy.re;
    // Without a drawn ball the factor is 1, which makes the reward below 0.
    const rate = refDict.get(curBallId)?.rate ?? ONCE;
    btnAction.label = state === notLottery ? '抽取扭蛋' : state === isLottery ? '前往充值' : '';
    boxReward.visible = state === isRecharge;
    // Shows just the extra diamonds, without the payment's own amount. For 60 diamonds and a rate
    // of 30,000, this is 60 × 20,000 / 10,000 = 120. Fractions are rounded down.
    lbReward.text = `领取 ${Math.floor((rewardNum * (rate - ONCE)) / ONCE)}`;
    // Grey, but not disabled: a tap still reaches `act`, which tells the player why there is
    // nothing to draw.
    btnAction.gray = state === notLottery && !this.hasBalls;
    RPMgr.setIcon(state === isRecharge || (state === notLottery && this.hasBalls), btnAction);
  }

  /**
   * Looks for a positive id instead of checking the length, so a list of zeros counts as empty
   * too.
   */
  private get hasBalls() {
    return DyRechargeEggProxy.re.curBallIds.some((refId) => refId > 0);
  }

  // ---- taps

  private act({ target }: PointerEvent) {
    const { re } = DyRechargeEggProxy;
    if (this.left <= 0) return UIHelper.showTips(Lang.p510);
    if (re.state === isLottery) {
      BeMgr.it.bindView('RechargeDiamondView', BeTransVO.create(target));
      UIHelper.showRechargeDiamondView(eFnId.diamondsRecharge);
    } else if (re.state === isRecharge) {
      re.requestRechargeEggTake();
    } else if (this.hasBalls) {
      re.requestRechargeEggLottery();
    } else {
      // With no balls to draw, the tip depends on what can still help: a change now, a new day
      // with new changes if more than one day is left, or neither.
      const canChange = re.changeCount < this.costs.length;
      UIHelper.showTips(canChange ? Lang.y188 : this.left > Day ? Lang.y189 : Lang.y190);
    }
  }

  /**
   * Uses the price from the last `showChange`. A price of 0 sends the request at once; otherwise
   * the player needs enough diamonds and has to confirm.
   */
  private change() {
    if (this.left <= 0) return UIHelper.showTips(Lang.p510);
    const send = () => DyRechargeEggProxy.re.requestRechargeEggChange();
    if (!this.price) return send();
    if (!new ItemVO(eItem.DIAMONDS, this.price).isEnough) return ItemUtils.showDiamondNotEnoughTips();
    UIHelper.showConfirmView(StringUtil.format(Lang.p842, this.price), send);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    // `start` empties the list before filling it, so a second info reply doesn't show entries
    // twice.
    [CmdCode.DyRechargeEggInfo]: () => {
      this.refresh();
      this.ticker?.start(DyRechargeEggProxy.re.lotteryLog);
    },
    ...drawsAt(
      [
        CmdCode.DyRechargeEggChange,
        CmdCode.DyRechargeEggLottery,
        CmdCode.DyRechargeEggTake,
        CmdCode.DyRechargeEggRechargeBc,
      ],
      () => this.refresh(),
    ),
    // A single new prize is appended without drawing the screen again, since it changes nothing
    // but the ticker.
    [CmdCode.DyRechargeEggLotteryBc]: (log) => log && this.ticker?.add(log),
    [DynamicActivityNames.ACTIVITY_ALL_REFRESH]: () => {
      // On a new day, replacing the prizes of the draw is free again, and another activity may have begun.
      this.activity = this.running ?? this.activity;
      // Needs no `refresh` here, because the info reply draws everything. If no activity is
      // running any more, the old one is kept, so its id is still there for the request.
      this.ask();
    },
  };
}
