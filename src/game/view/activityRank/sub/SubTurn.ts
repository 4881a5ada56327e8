/** Tab page with the token contest's prize wheel. Each spin gives a prize, and points that lead to more rewards. */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { type Image, type Label, NodeEvent, timer } from '../../../../engine';
import type { Reactions } from '../../../../framework/Mediator';
import { RPMgr } from '../../../../framework/RPMgr';
import { SubTurnUI } from '../../../../gen/ui/ui/activityRank/sub/SubTurnUI';
import { opens } from '../../../../mg/view/common/opens';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ActivityRankProxy } from '../../../../model/forwardRank/ActivityRankProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { showGains } from '../../../../model/item/showGains';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { DynamicLotteryTimes } from '../../../../runtime/net/protocol/enums';
import type { LuckyTurnItem } from '../../luckyTurn/item/LuckyTurnItem';
import { WheelSpin } from '../../luckyTurn/WheelSpin';
import { currentDrawTier } from '../drawTiers';
import { ForwardLine } from '../item/ForwardLine';
import { ForwardSub } from './ForwardSub';

/** Number of lines that are visible in the list of winners. */
const IN_SIGHT = 3;
/** Milliseconds until the list of winners scrolls to the next line. */
const EACH_LINE = 1000;

export class SubTurn extends ForwardSub<SubTurnUI> {
  static override readonly NAME = 'SubTurn';
  override readonly layout = SubTurnUI;
  /**
   * Created in `onInitUI`, because it needs the wheel's images from the view.
   */
  private spin!: WheelSpin;
  /**
   * True from the reply to a single draw until the wheel stops. Meanwhile `play` ignores taps, so
   * a second draw can't be started during the animation.
   */
  private isPlaying = false;
  /**
   * Index of the winner line that the list was last scrolled to.
   */
  private line = 0;

  override onInitUI() {
    super.onInitUI();
    const { view } = this;
    const { re } = ActivityRankProxy;
    this.spin = new WheelSpin(view.imgHand, view.imgHand1);
    const config = re.getCurConfigRef();
    view.btnOne.on(NodeEvent.Tap, this, () => this.play(DynamicLotteryTimes.ONE_TIMES));
    view.btnTen.on(NodeEvent.Tap, this, () => this.play(DynamicLotteryTimes.TEN_TIMES));
    view.imgReward.on(NodeEvent.Tap, this, this.claim);
    opens(view.imgRank, 'DialogRank');
    opens(view.btnMe, 'DialogMy');
    opens(view.btnMsg, 'DialogMsg');
    view.btnMsg.visible = !!config?.probability;
    view.lbEach.text = `每次抽奖可获得${config?.lotteryScore ?? 0}${Lang.p19}`;
    showPrice(config?.oneLotteryCost, view.imgOne, view.lblOne);
    showPrice(config?.tenLotteryCost, view.imgTen, view.lblTen);
    // The slots on the wheel follow the order of the prize table. `onDrawn` relies on this when it
    // uses a row's index as the slot to stop at.
    for (const [index, slot] of (view.box.children as LuckyTurnItem[]).entries())
      slot.setData(re.getLotteryRefs()[index]);
    this.showRecords();
  }

  override onClose() {
    // Ends the animation before the base class closes the page.
    this.spin.stop();
    super.onClose();
  }

  // ---- progress to the next reward

  protected draw() {
    const { re } = ActivityRankProxy;
    const { imgProg, lblScore, imgReward } = this.view;
    const { totalCount = 0, processIds = [] } = re.getlotteryInfo() ?? {};
    // If there is no tier, the reward image is hidden and the rest is skipped, since the progress
    // is measured against the tier's score.
    const tier = currentDrawTier();
    imgReward.visible = !!tier;
    if (!tier) return;
    const isReached = totalCount >= tier.needScore;
    imgProg.value = totalCount / tier.needScore;
    lblScore.text = `${Lang.p19}:${totalCount}/${tier.needScore}`;
    imgReward.skin = `ui/task/rw_${isReached ? 9 : 8}.png`;
    // The badge needs both conditions: enough points, and a reward that isn't claimed yet.
    RPMgr.setIcon(isReached && !processIds.includes(tier.refId), imgReward);
  }

  /**
   * Claims one reward for each tap, the first in the table that is reached and unclaimed. With
   * milestones at 10, 20 and 30, 25 points and the first one claimed, this is the one at 20. If
   * there is nothing to claim, the dialog with the rewards opens instead.
   */
  private claim() {
    const { re } = ActivityRankProxy;
    const { totalCount = 0, processIds = [] } = re.getlotteryInfo() ?? {};
    const open = re
      .getLotteryProcessRef()
      .find(({ refId, needScore }) => needScore <= totalCount && !processIds.includes(refId));
    if (!open) return void ViewMgr.it.pushByName('TurnRewardDialog');
    re.sendForwardRankLotteryProcessReward(open.refId);
  }

  // ---- latest winners

  private showRecords() {
    this.line = 0;
    GameUtil.setList(this.view.listRecord, [...ActivityRankProxy.re.getserverRecords()], ForwardLine);
    // Runs again for each new set of records. The old timer is removed first, so the first line
    // stays in view for a full interval before scrolling starts again.
    timer.clear(this, this.scroll);
    timer.loop(EACH_LINE, this, this.scroll);
  }

  private scroll() {
    const { listRecord } = this.view;
    // Highest line that can be at the top with the list still full. Five winners give 2, so the
    // top line runs 0, 1, 2 and then 0 again. With three winners or fewer, there is nothing to
    // scroll.
    const last = listRecord.length - IN_SIGHT;
    if (last <= 0) return;
    this.line = this.line >= last ? 0 : this.line + 1;
    listRecord.scrollTo(this.line);
  }

  // ---- prize draws

  private play(times: DynamicLotteryTimes) {
    if (this.isPlaying) return;
    const config = ActivityRankProxy.re.getCurConfigRef();
    const cost = times === DynamicLotteryTimes.TEN_TIMES ? config?.tenLotteryCost : config?.oneLotteryCost;
    // A missing configuration leaves `cost` undefined and ends here too, so no draw is sent
    // without a price.
    if (!cost || !ItemUtils.isCostEnough(cost)) return ItemUtils.showDiamondNotEnoughTips();
    // Nothing turns yet. The draw is sent after the player confirms, and the wheel starts in
    // `onDrawn` when the reply arrives.
    UIHelper.showBuyPackConfirmView('', cost, () => ActivityRankProxy.re.sendForwardRankLottery(times));
  }

  /**
   * Shows the result of a draw. `hits` has the `refId` of each prize drawn. A single hit turns the
   * wheel first, while several are shown at once because the wheel can stop at only one slot.
   */
  private onDrawn([reward, hits]: [reward: ItemVO[], hits: number[]]) {
    const show = () => {
      // Unlocks the buttons as soon as the wheel has stopped, before the prizes are shown.
      this.isPlaying = false;
      showGains(reward);
    };
    if (hits.length > 1) return show();
    this.isPlaying = true;
    const slot = ActivityRankProxy.re.getLotteryRefs().findIndex(({ refId }) => refId === hits[0]);
    // A prize that isn't in the table has the index -1, which becomes slot 0. The wheel then still
    // stops, and `show` can run.
    this.spin.turnTo(Math.max(0, slot), show);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.ForwardRankLottery]: (reply) => {
      // Starts the wheel, but doesn't wait for it: the progress towards the next reward is updated
      // while the wheel is still turning.
      this.onDrawn(reply);
      this.draw();
    },
    [CmdCode.ForwardRankLotteryProcessReward]: () => this.draw(),
    [CmdCode.ForwardRankServerRecordBc]: () => this.showRecords(),
  };
}

/**
 * Shows the first item of a cost as icon and number. If the cost has no items, both are left
 * blank.
 */
function showPrice(cost: string | undefined, icon: Image, label: Label) {
  const [price] = ItemUtils.design2itemList(cost);
  icon.skin = price?.getItemIcon() ?? '';
  label.text = String(price?.count ?? '');
}
