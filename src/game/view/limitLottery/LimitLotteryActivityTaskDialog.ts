/** Dialog where players get rings to throw into the magpie tree (鹊桥许愿): one tab with tasks, one with packs. */
import { eItem } from '../../../core/defs/eItem';
import { GameUtil } from '../../../core/util/GameUtil';
import { Handler } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { LimitLotteryActivityTaskDialogUI } from '../../../gen/ui/ui/limitLottery/LimitLotteryActivityTaskDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { closeWithActivity } from '../../../mg/view/common/closeWithActivity';
import { LimitLotteryProxy } from '../../../model/limitLottery/LimitLotteryProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { inOrder } from '../activity/claimRow';
import { LimitLotteryActivityTaskItem } from './item/LimitLotteryActivityTaskItem';
import { limitLotteryCtrl } from './limitLotteryCtrl';

/**
 * Shows tasks or packs in one shared list, depending on the selected tab. `draw()` rebuilds the
 * rows and both badges from the current state; it runs at the start, on a change of tab and after
 * the listed server messages. The two numbers serve as tab index and as the kind passed to
 * `checkTypeRed()`, so the order of the tabs has to match them.
 */
const [TASKS, GIFTS] = [0, 1];

export class LimitLotteryActivityTaskDialog extends BaseMediator<LimitLotteryActivityTaskDialogUI> {
  static override readonly NAME = 'LimitLotteryActivityTaskDialog';
  override readonly layout = LimitLotteryActivityTaskDialogUI;

  override onInitUI() {
    const { tab, viewRes } = this.view;
    viewRes.dataSource = eItem.LimitLotteryRing;
    // Going back to the top belongs to a change of tab. It isn't part of `draw()`, which also runs
    // when a server message arrives while the player is scrolling.
    tab.selectHandler = Handler.build(this, () => {
      this.draw();
      this.view.list.scrollTo(0);
    });
    // Packs come first only if they have a badge and tasks have none. With badges on both tabs, or
    // on neither, the dialog starts with tasks.
    tab.selectedIndex = limitLotteryCtrl.checkTypeRed(TASKS) || !limitLotteryCtrl.checkTypeRed(GIFTS) ? TASKS : GIFTS;
    this.draw();
    const activityId = LimitLotteryProxy.re.getLimitLotteryVO().getDynamicVO()?.activityId;
    if (!activityId) return;
    closeWithActivity(this, activityId);
    // Links can open this dialog before the activity's data has loaded.
    void LimitLotteryProxy.re.sendLimitLotteryInfo(activityId);
  }

  private draw() {
    const { tab, list } = this.view;
    const state = LimitLotteryProxy.re.getLimitLotteryVO();
    // The order depends on each task's state, so it is worked out again at each draw, and a row
    // can move after its reward is claimed.
    const tasks = inOrder(state.getLimitLotteryTaskRefs(), ({ refId }) => state.getTaskState(refId));
    const rows = tab.selectedIndex === GIFTS ? state.getLimitLotteryGiftRefs() : tasks;
    GameUtil.setList(list, rows as readonly object[], LimitLotteryActivityTaskItem as never);
    for (const kind of [TASKS, GIFTS]) RPMgr.setIcon(limitLotteryCtrl.checkTypeRed(kind), tab.items[kind]);
  }

  protected override readonly reactions = drawsAt(
    [
      CmdCode.LimitLotteryInfo,
      CmdCode.LimitLotteryTaskBc,
      CmdCode.LimitLotteryTaskReward,
      CmdCode.LimitLotteryBuy,
      CmdCode.LimitLotteryBuyBc,
      CmdCode.LimitLotteryVipExpChangeBc,
      CmdCode.ProductInfo,
    ],
    () => this.draw(),
  );
}
