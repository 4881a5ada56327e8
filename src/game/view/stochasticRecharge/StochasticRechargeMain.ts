/** Dialog for the daily payment goal (今日豪礼): players who pay the day's sum can claim a reward. */
import { ECommonState } from '../../../core/defs/ECommonState';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { StochasticRechargeMainUI } from '../../../gen/ui/ui/stochasticRecharge/StochasticRechargeMainUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { StochasticRechargeProxy } from '../../../model/stochasticRecharge/StochasticRechargeProxy';
import { StochasticRechargeRefMgr } from '../../../model/stochasticRecharge/StochasticRechargeRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { listGoods } from '../item/item/listGoods';

/**
 * Shows the day's payment goal and a button whose meaning follows from a single state: go to the
 * top-up screen, claim the reward, or nothing once it is claimed. update() draws the rewards and
 * then calls showState(), which sets the state that onAction() later reads. Server messages run
 * these methods again, so the dialog stays current while it is open.
 */
const { No, Can, Already } = ECommonState;
const labels = { [No]: Lang.p202, [Can]: Lang.p200, [Already]: Lang.p201 };

export class StochasticRechargeMain extends BaseActivityMediator<StochasticRechargeMainUI> {
  static override readonly NAME = 'StochasticRechargeMain';
  static override readonly fnId = eFnId.StochasticRecharge;
  override readonly layout = StochasticRechargeMainUI;

  /**
   * Looked up once, when the dialog is created. It can be missing, so the code that draws or
   * reacts to messages checks it first.
   */
  private readonly activity = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.StochasticRechargeActivity);
  /**
   * Written only by showState(), together with the label, so that a tap does what the button says.
   */
  private state = No;

  override getActivityType() {
    return CmdEnumActivityType.StochasticRechargeActivity;
  }

  override getActivityId() {
    return this.activity?.activityId ?? '';
  }

  override onInitUI() {
    const { view, activity } = this;
    view.btnAction.on(NodeEvent.Tap, this, this.onAction);
    // Hides both until the state is known. Without an activity, they stay hidden.
    view.btnAction.visible = view.imgGot.visible = false;
    if (!activity) return;
    const times = [activity.startTime, activity.closeTime].map((time) => TimerUtils.timeFormat(time, Lang.m85));
    view.lbTime.text = times.join('~');
    // Draws what the client already knows, so that the dialog isn't empty while the request below
    // is under way. The answer then draws it again through the reactions.
    this.update();
    // Loads the day's sum again, in case the request at midnight has failed.
    void StochasticRechargeProxy.re.sendStochasticRechargeInfo(activity.activityId);
    // Comes after the check for an activity, so that an empty dialog doesn't use up the day's
    // badge.
    this.noteVisit();
  }

  /** Saves that the player has opened the dialog today, which hides the daily badge. */
  private noteVisit() {
    CommonProxy.re.dayFirstUpdate(CommonName.StochasticRecharge);
  }

  protected override readonly reactions: Reactions = {
    // This message can bring another day's goal with other rewards, so everything is drawn again.
    // The two messages below it change only the progress and the button.
    [CmdCode.StochasticRechargeInfo]: () => {
      if (this.activity) this.update();
    },
    ...onAny([CmdCode.StochasticRechargeReward, CmdCode.StochasticRechargeBc], () => {
      if (this.activity) this.showState();
    }),
  };

  /**
   * Asks for the row at each use instead of keeping it, because the goal changes from day to day
   * and the dialog can stay open past midnight.
   */
  private get row() {
    return StochasticRechargeRefMgr.it.getRef();
  }

  private update() {
    const { row, view } = this;
    if (!row) return this.autoClose(0);
    const items = ItemUtils.design2itemList(row.reward);
    listGoods(view.listReward, items);
    GameUtil.setListItemMiddle(view.listReward, items.length);
    this.showState();
  }

  private showState() {
    const { row, view } = this;
    const { re } = StochasticRechargeProxy;
    const canClaim = !!row && re.isCanReward(row.refId);
    // The order matters: a player who has paid enough but can't claim must have claimed already,
    // so isRecharge() says this only after canClaim has been ruled out.
    this.state = canClaim ? Can : re.isRecharge() ? Already : No;
    const target = row?.target ?? 0;
    view.lbTarget.text = `今日充值满${target}${Lang.local_money_name}可领`;
    // Caps the progress at the goal: with 68 paid towards 30, the text is 30/30. Without a row, it
    // is 0/0.
    view.lbCount.text = `${Math.min(re.count, target)}/${target}`;
    view.btnAction.label = labels[this.state];
    view.btnAction.visible = this.state !== Already;
    view.imgGot.visible = this.state === Already;
    RPMgr.setIcon(canClaim, view.btnAction);
  }

  private onAction(event: PointerEvent) {
    const { row, state } = this;
    if (state === No) GetWayMgr.it.pushMediatorOfId(eGetWay.RECHARGE_DIAMOND, StochasticRechargeMain.NAME, event);
    // Stops here for the other two states as well, so that a request goes out only while the
    // reward can be claimed.
    if (state !== Can || !row) return;
    // Doesn't wait for the answer. The button changes when the StochasticRechargeReward message
    // arrives and showState() runs.
    void StochasticRechargeProxy.re.sendStochasticRechargeReward(this.getActivityId(), row.refId);
  }
}
