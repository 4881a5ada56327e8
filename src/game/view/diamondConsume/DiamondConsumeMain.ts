/**
 * Screen of the diamond spending rewards (千金散尽), a timed activity: players claim rewards for the diamonds that they
 * spend.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eReceiveStatus } from '../../../core/defs/eReceiveStatus';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { DiamondConsumeMainUI } from '../../../gen/ui/ui/diamondConsume/DiamondConsumeMainUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { DiamondConsumeProxy } from '../../../model/diamondConsume/DiamondConsumeProxy';
import {
  type DiamondConsumeRewardRef,
  DiamondConsumeRewardRefMgr,
} from '../../../model/diamondConsume/DiamondConsumeRewardRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { TierItem, type TierRow } from '../rankActivity/item/TierItem';
import { attentionPath } from './RPDiamondConsumeCtrl';

/**
 * Shows a list of spending goals, with the claimable ones on top, and a countdown to the end of
 * the activity. Opening the screen sets up the images and the timer, clears the attention badge,
 * and draws the list. Server messages about spending or claims call `draw` again, which sorts the
 * goals by state and turns each into a row for the shared `TierItem`. The total spent and the
 * states come from `DiamondConsumeProxy`, so the screen holds no progress itself.
 */
const { canReceive, notReceive, isReceive } = eReceiveStatus;
/**
 * The position in this list is the sort rank: claimable rewards get 0, goals not reached yet 1,
 * and claimed rewards 2.
 */
const order = [canReceive, notReceive, isReceive];

export class DiamondConsumeMain extends BaseActivityMediator<DiamondConsumeMainUI> {
  static override readonly NAME = 'DiamondConsumeMain';
  static override readonly fnId = eFnId.DiamondConsume;
  override readonly layout = DiamondConsumeMainUI;

  /**
   * Looked up once, when the screen object is created. It can be missing, so its users below allow
   * for that.
   */
  private readonly activity = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.DiamondConsume);

  override getActivityType() {
    return CmdEnumActivityType.DiamondConsume;
  }

  override getActivityId() {
    return this.activity?.activityId ?? '';
  }

  override onInitUI() {
    const { activity, view } = this;
    // Without an activity there are no images, no end time and no id for claims, so the screen is
    // left undrawn.
    if (!activity) return;
    view.imgBack.skin = `ui/bg/${activity.buttonIcon1}.jpg`;
    view.imgBanner.skin = `single/diamondConsume/${activity.buttonIcon2}.png`;
    view.btnTips.on(NodeEvent.Tap, this, () => UIHelper.showDescView(activity.activityName, activity.buttonIcon3));
    // Opening the screen is what the attention badge asks for, so it is switched off here. The
    // call below notes the visit for the day.
    this.sendNotification(NotifyName.CheckRPToggle, false, attentionPath());
    CommonProxy.re.dayFirstUpdate(CommonName.DiamondConsume);
    const textOf = (left: number) => TimerUtils.leftTime(left, Lang.m1);
    // The end time is passed as a function, so the countdown can read the activity's current value
    // instead of one fixed at opening.
    countDown(view.lblTime, () => activity.endTime, Lang.p181, textOf);
    // Draws from the data at hand, since the messages that redraw the list may not come right
    // after opening.
    this.draw();
  }

  private draw() {
    const stateOf = ({ refId }: DiamondConsumeRewardRef) => DiamondConsumeProxy.re.getState(refId);
    // `sort` works in place, so it gets a copy and the shared table keeps its order.
    const rows = [...DiamondConsumeRewardRefMgr.it.getRewardRefs()];
    // Goals with the same rank keep their order from the table, because the sort is stable. States
    // of claimed, not reached and claimable end up as claimable, not reached, claimed.
    rows.sort((a, b) => order.indexOf(stateOf(a)) - order.indexOf(stateOf(b)));
    GameUtil.setList(
      this.view.list,
      rows.map((row) => this.tierOf(row)),
      TierItem,
    );
  }

  /**
   * The shown count stops at the goal. For a goal of 500, a total of 320 gives "320/500" and is
   * not reached, while a total of 800 gives "500/500" and is reached.
   */
  private tierOf({ refId, costNum, reward }: DiamondConsumeRewardRef): TierRow {
    const { re } = DiamondConsumeProxy;
    const { totalCount } = re.getInfo();
    return {
      reward,
      desc: StringUtil.format(Lang.m7, costNum),
      count: `${Math.min(totalCount, costNum)}/${costNum}`,
      isReached: totalCount >= costNum,
      isClaimed: re.getState(refId) === isReceive,
      labels: { claim: Lang.t9, go: Lang.m6 },
      // Runs at the tap and sends the activity's id with the goal's `refId`. The row changes only
      // when the list is drawn again.
      claim: () => re.sendDiamondConsumeProcessReward(this.getActivityId(), refId),
    };
  }

  /**
   * These messages can change the total or the claimed states. Either can move a goal to another
   * place, so the whole list is rebuilt.
   */
  protected override readonly reactions = drawsAt(
    [CmdCode.DiamondConsumeInfo, CmdCode.DiamondConsumeProcessReward, CmdCode.DiamondConsumeBc],
    () => this.draw(),
  );
}
