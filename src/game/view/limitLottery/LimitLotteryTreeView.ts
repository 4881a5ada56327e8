/** Screen of the magpie tree (鹊桥许愿): the player throws one or ten rings into the tree to win clothes. */
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type HBox, Image, Label, NodeEvent, type PointerEvent, Tween, timer } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { LimitLotteryTreeViewUI } from '../../../gen/ui/ui/limitLottery/LimitLotteryTreeViewUI';
import { closeWithActivity } from '../../../mg/view/common/closeWithActivity';
import { opens } from '../../../mg/view/common/opens';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { ItemVO } from '../../../model/item/ItemVO';
import { LimitLotteryProxy } from '../../../model/limitLottery/LimitLotteryProxy';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { DynamicLotteryTimes } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { canDraw, drawRings, getCost, isFree } from './drawRings';
import { LimitLotteryScreen } from './LimitLotteryScreen';
import { limitLotteryCtrl } from './limitLotteryCtrl';

/**
 * Lets the player throw rings and keeps prices, badges and the countdown current. A tap goes
 * through `wish()` to `drawRings()`, which settles the price and then calls back into
 * `throwRings()` for the animation; the request to the server is sent after the last ring has
 * landed. `update()` redraws everything that depends on the player's items or the activity, and
 * runs after each listed server message.
 */
const { ONE_TIMES, TEN_TIMES } = DynamicLotteryTimes;
const FLIGHT = 360;
const PACE = 40;
const RING = 64;

export class LimitLotteryTreeView extends LimitLotteryScreen<LimitLotteryTreeViewUI> {
  static override readonly NAME = 'LimitLotteryTreeView';
  override readonly layout = LimitLotteryTreeViewUI;

  /**
   * True from the first ring's start until the request is about to be sent. Without it, taps
   * during the animation would start further draws.
   */
  private isThrowing = false;

  override onInitUI() {
    const { view } = this;
    const activity = this.state.getDynamicVO();
    // A link may lead here while there is no activity. The rest of the method needs its name, id
    // and end time, so the screen shows a tip and closes.
    if (!activity) {
      UIHelper.showTips(Lang.w170);
      this.autoClose(0);
      return;
    }
    this.setTitle(activity.activityName);
    closeWithActivity(this, activity.activityId);
    view.viewRes.dataSource = eItem.LimitLotteryRing;
    opens(view.btnMain, 'LimitLotteryView');
    opens(view.btnTask, 'LimitLotteryActivityTaskDialog');
    view.btnOnce.on(NodeEvent.Tap, this, (event: PointerEvent) => this.wish(ONE_TIMES, event));
    view.btnTen.on(NodeEvent.Tap, this, (event: PointerEvent) => this.wish(TEN_TIMES, event));
    const end = () => activity.endTime;
    // Drawing also has to be greyed out when the time is over, and no server message is needed for
    // that, so the countdown calls `update()` itself.
    const ended = () => {
      view.lbTime.text = Lang.p510;
      this.update();
    };
    countDown(view.lbTime, end, ended, (left) => Lang.y173 + TimerUtils.leftTime(left));
    this.update();
    void LimitLotteryProxy.re.sendLimitLotteryInfo(activity.activityId);
  }

  // ---- notifications, prices and badges

  protected override readonly reactions = drawsAt(
    [
      CmdCode.LimitLotteryInfo,
      CmdCode.LimitLottery,
      CmdCode.ItemBc,
      CmdCode.LimitLotteryVipExpChangeBc,
      CmdCode.LimitLotteryTaskBc,
      CmdCode.LimitLotteryTaskReward,
      CmdCode.LimitLotteryBuy,
    ],
    () => this.update(),
  );

  private update() {
    const { boxOne, boxTen, lbFree, btnOnce, btnTen, btnTask } = this.view;
    const isFreeNow = isFree(ONE_TIMES);
    lbFree.visible = isFreeNow;
    boxOne.visible = !isFreeNow;
    showCosts(boxOne, getCost(ONE_TIMES), '#fff3d6');
    showCosts(boxTen, getCost(TEN_TIMES), '#5a2a12');
    // Only the look changes here. A tap that still arrives is turned down by `drawRings()`, which
    // shows a tip while the activity can't be used.
    btnOnce.gray = btnTen.gray = !canDraw();
    RPMgr.setIcon(isFreeNow, btnOnce);
    RPMgr.setIcon(limitLotteryCtrl.checkRed(), btnTask);
  }

  // ---- throwing rings into the tree

  private wish(times: DynamicLotteryTimes, event: PointerEvent) {
    if (!this.isThrowing) drawRings(times, event, (then) => this.throwRings(times, then));
  }

  /** Lets the rings fly from below into the branches, then calls `then`. */
  private throwRings(count: number, then: () => void) {
    const { boxRings } = this.view;
    this.isThrowing = true;
    for (let index = 0; index < count; index++) {
      const ring = boxRings.addChild(new Image(PathUtil.getItem(eItem.LimitLotteryRing)));
      // The start is centred and one ring's height below the box, so that the rings come up from
      // beneath it.
      ring.size(RING, RING).pos(boxRings.width / 2 - RING / 2, boxRings.height + RING);
      // The remainders scatter the rings without random numbers: ring 0 goes to (120, 90), ring 1
      // to (257, 173), ring 2 to (394, 256), and ring 3 wraps round to (211, 109). The goals stay
      // within 120 to 439 across and 90 to 319 down.
      const goal = { x: 120 + ((index * 137) % 320), y: 90 + ((index * 83) % 230), rotation: 360 };
      const options = { delay: index * PACE, ease: 'quadOut', complete: () => ring.destroy() } as const;
      Tween.to(ring, goal, FLIGHT, options);
    }
    // Waits until the last ring is gone. Of ten rings, the last starts at 9 * 40 = 360 and lands
    // at 720, and the timer fires at 360 + 400 = 760.
    timer.once(FLIGHT + count * PACE, this, () => {
      this.isThrowing = false;
      then();
    });
  }
}

function showCosts(box: HBox, costs: readonly ItemVO[], color: string) {
  // `update()` fills the same boxes again and again, so the old icons and labels have to go first,
  // or they would pile up.
  box.destroyChildren();
  for (const cost of costs) {
    box.addChild(new Image(cost.getItemIcon())).size(34, 34);
    box.addChild(Object.assign(new Label(), { text: cost.getBriefCount(), fontSize: 26, color }));
  }
}
