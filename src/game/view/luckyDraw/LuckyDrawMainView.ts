/** Screen of the lucky draw (鸿运大抽奖). Players do tasks for tickets, and draw rewards with them. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Image, type Label, type Node, NodeEvent, type PointerEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { LuckyDrawMainViewUI } from '../../../gen/ui/ui/luckyDraw/LuckyDrawMainViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { closeWithDialogs } from '../../../mg/view/common/closeWithActivity';
import { opens } from '../../../mg/view/common/opens';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { LuckyDrawProxy } from '../../../model/luckyDraw/LuckyDrawProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdBuyType, CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { inOrder } from '../activity/claimRow';
import { openContest, openContestPacks, openContestRewards } from '../activity/openContest';
import { placePicture } from '../activity/placePicture';
import { showStack } from '../common/component/showStack';
import { countDown } from '../common/countDown';
import { listGoods } from '../item/item/listGoods';
import { LuckyDrawTaskItem } from './item/LuckyDrawTaskItem';

/**
 * The argument is the id of the activity, which `getActivityId` hands to each lookup and request
 * of this screen.
 */
declare global {
  interface ScreenArgs {
    LuckyDrawMainView: string;
  }
}

/**
 * `onInitUI` fills the fixed parts and attaches the handlers once. Later messages from the server
 * redraw only the list of tasks.
 */
export class LuckyDrawMainView extends BaseActivityMediator<LuckyDrawMainViewUI> {
  static override readonly NAME = 'LuckyDrawMainView';
  static override readonly fnId = eFnId.LuckyDraw;
  override readonly layout = LuckyDrawMainViewUI;

  override getActivityType() {
    return CmdEnumActivityType.LuckyDraw;
  }

  override getActivityId() {
    return this.getArgs<'LuckyDrawMainView'>() ?? '';
  }

  /**
   * Looked up on each use and not kept, so handlers that run later see what the proxy holds by
   * then.
   */
  private get state() {
    return LuckyDrawProxy.re.getLuckyDrawActivityVO(this.getActivityId());
  }

  override onInitUI() {
    const { view, state } = this;
    const config = state?.getLuckyDrawConfigRef();
    // Without the activity's data or its config there is nothing to draw, so the screen closes
    // before any handler is attached.
    if (!state?.info || !config) return this.autoClose(0);
    view.titleName.text = state.info.activityName;
    view.viewTicket.dataSource = eItem.LUCK_DRAE_QUAN;
    view.viewDiamond.dataSource = eItem.DIAMONDS;
    placePicture(view.imgBig, config.spine, config.pos);
    const great = state.getLuckyDrawLotteryBigRewardRefs().map(({ reward }) => reward);
    // `listGoods` also takes a reward string, so the big rewards are joined into one string,
    // separated by commas.
    listGoods(view.listBig, great.join(','));
    this.prepare(view.btnOne, view.imgOne, view.lblOne, config.oneItemCost, CmdBuyType.One_Times);
    this.prepare(view.btnTen, view.imgTen, view.lblTen, config.tenItemCost, CmdBuyType.Ten_Times);
    opens(view.btnRewardPreview, 'LuckyDrawRewardPreviewDialog', () => this.getActivityId());
    // A function, so that the contest is looked up at the moment of the tap and not when the
    // screen opens.
    const contest = () => LuckyDrawProxy.re.getDynamicActivityRank(config.kfRefId);
    view.btnCjRank.on(NodeEvent.Tap, this, () => openContest(contest()));
    view.btnCjGift.on(NodeEvent.Tap, this, () => openContestPacks(contest()));
    view.btnRankReward.on(NodeEvent.Tap, this, () => openContestRewards(contest()));
    // Read again through `state`, so a changed end time is followed. It is 0 if the activity has
    // gone.
    const end = () => this.state?.info?.endTime ?? 0;
    countDown(view.lbTime, end, () => closeWithDialogs(this), TimerUtils.leftTime1);
    this.showTasks();
  }

  /**
   * Sets up one draw button: shows its price and sends the draw on a tap. Only the first item of
   * `price` is shown and checked, so a price must consist of one item.
   */
  private prepare(button: Node, icon: Image, label: Label, price: string, type: CmdBuyType) {
    const [cost] = ItemUtils.design2itemList(price);
    showStack(icon, label, cost);
    button.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      // If the player can't pay, the check fails and nothing is sent.
      if (!ItemUtils.checkAndShowConsumeEnoughWithLog([cost], event)) return;
      LuckyDrawProxy.re.sendLuckyDraw(this.getActivityId(), type);
    });
  }

  /**
   * Sorts the tasks by their state and fills the list. It runs again after each message in
   * `reactions`, because a claimed or newly achieved task can change its place.
   */
  private showTasks() {
    const { state, view } = this;
    if (!state) return;
    const rows = inOrder(state.getLuckyDrawTaskRefs(), ({ refId }) => state.getLuckyDrawState(refId));
    view.list.itemRender = LuckyDrawTaskItem;
    // The handler reads from the `rows` of this call, so it has to be replaced together with the
    // array. An older handler would fill the cells in the previous order.
    view.list.renderHandler = (cell: LuckyDrawTaskItem, index: number) =>
      cell.setData(rows[index], this.getActivityId());
    view.list.array = rows;
  }

  /**
   * These three messages can change the state or progress of tasks. The reply to a draw isn't
   * among them, so a draw alone doesn't redraw the list.
   */
  protected override readonly reactions = onAny(
    [CmdCode.LuckyDrawActivityInfo, CmdCode.LuckyDrawTaskReward, CmdCode.LuckyDrawTaskBc],
    () => this.showTasks(),
  );
}
