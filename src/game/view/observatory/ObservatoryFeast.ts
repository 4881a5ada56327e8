/** Screen of one feast at an observatory (观星): each guest takes a gift, and the host can invite everybody. */
import { Second } from '../../../core/defs/Constants';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, timer } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { ObservatoryFeastUI } from '../../../gen/ui/ui/observatory/ObservatoryFeastUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressHelper } from '../../../model/dress/DressHelper';
import type { ObservatoryFeastVO } from '../../../model/observatory/ObservatoryFeastVO';
import { ObservatoryProxy } from '../../../model/observatory/ObservatoryProxy';
import { ObservatoryUtils } from '../../../model/observatory/ObservatoryUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

/**
 * Shows one feast to its host or to a guest, and redraws it every second as well as after messages
 * about feasts. The `feast` getter prefers the proxy's record to the one passed in, so newer data
 * appears without opening the screen again. `isOwn` then splits the flow: the host's button sends
 * invitations and counts down to the next time this is possible, while a guest's button asks for a
 * gift. `draw` decides whether the button can be used, and `act` sends the request.
 */
declare global {
  interface ScreenArgs {
    ObservatoryFeast: ObservatoryFeastVO;
  }
}

export class ObservatoryFeast extends BaseActivityMediator<ObservatoryFeastUI> {
  static override readonly NAME = 'ObservatoryFeast';
  override readonly layout = ObservatoryFeastUI;
  override readonly opensAnew = true;

  override getActivityType() {
    return CmdEnumActivityType.observatory;
  }

  /**
   * Taken from the feast and not from `state`, because `state` itself calls this method to find
   * its record.
   */
  override getActivityId() {
    return this.feast?.activityId ?? '';
  }

  /** Latest data of the feast, or the data with which the screen was opened. */
  private get feast() {
    const asked = this.getArgs<'ObservatoryFeast'>();
    return asked && (ObservatoryProxy.re.getFeastVO(asked.playerId, asked.activityId) ?? asked);
  }

  private get state() {
    return ObservatoryProxy.re.getObservatoryVO(this.getActivityId());
  }

  private get isOwn() {
    return this.feast?.playerId === GlobalData.player.playerId;
  }

  /** How many more gifts the player can take. The limit is for all feasts of this activity together. */
  private get allowance() {
    const { state } = this;
    // Missing values count as 0. With a limit of 10 and 4 gifts taken, 6 remain; the result can't
    // fall below 0, so the hint doesn't show a negative number.
    return Math.max(0, (state?.refMgr.getConfigRef()?.giftGetCount ?? 0) - (state?.feastGiftCount ?? 0));
  }

  override onInitUI() {
    const { view, feast, state } = this;
    if (!feast) return;
    const theme = state?.refMgr.getConfigRef()?.type;
    if (theme) {
      for (const image of [view.imgBg, view.imgPlate]) ObservatoryUtils.setViewSkin(theme, image);
      ObservatoryUtils.setLabelColor12(theme, view.btnAction);
    }
    view.lbHost.text = `${feast.playerDesc?.nickname ?? ''}的庆功宴`;
    DressHelper.putModelWithClothes(view.boxModel, feast.clothingRefIds, null, true);
    view.btnAction.on(NodeEvent.Tap, this, this.act);
    // Besides moving the countdown, the timer disables the button at the moment the feast ends and
    // enables it for the host when the wait is over, since no message needs to arrive for either.
    timer.loop(Second, this, this.draw);
    this.draw();
    // The reply isn't among `reactions`, but the timer above shows the new data within a second.
    void ObservatoryProxy.re.sendObservatoryFeastList(feast.activityId);
  }

  private draw() {
    const { view, feast, isOwn } = this;
    if (!feast) return;
    const left = feast.getEndTime() - TimerUtils.serverTime;
    view.lbTime.text = left > 0 ? TimerUtils.leftTime(left) : Lang.p181;
    view.lbGuests.text = String(feast.giftCount);
    view.lbGifts.text = String(feast.getSurplusGift());
    view.btnAction.label = isOwn ? '广发请帖' : feast.canReward ? '讨个彩头' : '已得彩头';
    // Only the host waits: `getInviteTime` is the moment from which the next invitation can be
    // sent. Until then the countdown replaces the label set above.
    const isWaiting = isOwn && feast.getInviteTime() > TimerUtils.serverTime;
    if (isWaiting) view.btnAction.label = TimerUtils.leftTime(feast.getInviteTime() - TimerUtils.serverTime, 'mm:ss');
    // A host needs only an open feast and no running wait. A guest needs an open feast, a gift
    // still to take from this host, stock in the feast and some allowance. If the feast has 3
    // gifts left but the allowance is 0, the button is disabled.
    const canAct =
      left > 0 && (isOwn ? !isWaiting : feast.canReward && feast.getSurplusGift() > 0 && this.allowance > 0);
    view.btnAction.disabled = view.btnAction.gray = !canAct;
    view.lbHint.text = this.hint(left > 0);
  }

  /**
   * The order of the tests matters: an ended feast comes before the role of the player, and
   * used-up stock before the allowance. The number in the last text is therefore the player's own
   * allowance, not the gifts left in this feast.
   */
  private hint(isOpen: boolean) {
    const { feast, isOwn } = this;
    if (!isOpen) return '灯火阑珊，宾客尽欢而散';
    if (isOwn) return '每位宾客都能带走一份彩头';
    if (!feast?.getSurplusGift()) return '彩头已经分完了';
    return `还可领取${this.allowance}份彩头`;
  }

  private act() {
    const { feast, state, isOwn } = this;
    if (!feast) return;
    // Only the activity is tested here. The conditions on time, stock and allowance are those of
    // `canAct`, by which `draw` disables the button.
    if (!state?.isActivity()) return UIHelper.showTips(Lang.p510);
    const { re } = ObservatoryProxy;
    if (isOwn) re.sendObservatoryFeastInvite(feast.activityId);
    else re.sendObservatoryFeastGetGift(feast.activityId, feast.playerId);
  }

  protected override readonly reactions = drawsAt(
    [
      CmdCode.ObservatoryFeastGetGift,
      CmdCode.ObservatoryFeastGetBc,
      CmdCode.ObservatoryFeastInvite,
      NotifyName.ObservatoryFeastEnd,
    ],
    () => this.draw(),
  );
}
