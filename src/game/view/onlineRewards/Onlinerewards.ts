/** Screen with the rewards for the time spent in the game today, and a countdown to the next one. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { OnlinerewardsUI } from '../../../gen/ui/ui/onlineRewards/OnlinerewardsUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { OnlinerewardsProxy } from '../../../model/onlineRewards/OnlinerewardsProxy';
import { type OnlinerewardsRef, OnlinerewardsRefMgr } from '../../../model/onlineRewards/OnlinerewardsRefMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown, stopCountDown } from '../common/countDown';
import { showCardLine } from '../monthCard/cardLine';
import { OnlinerewardsItem } from './item/OnlinerewardsItem';

/**
 * Lists the rewards, works out which can be claimed, and counts down to the next one. refresh()
 * drives everything: judge() sets canClaim, isVipEnough and next, and then the button, the badge,
 * the countdown and later the text of a refused claim use these fields. It runs on opening, after
 * reward messages and whenever a countdown ends.
 */
export class Onlinerewards extends BaseMediator<OnlinerewardsUI> {
  static override readonly NAME = 'Onlinerewards';
  static override readonly fnId = eFnId.Onlinerewards;
  override readonly layout = OnlinerewardsUI;

  private canClaim = false;
  private isVipEnough = true;
  /**
   * The first reward that still needs more time, or undefined once the time for all of them is
   * reached.
   */
  private next: OnlinerewardsRef | undefined;

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid193, this.view.btnClaim);
  }

  override onInitUI() {
    this.view.btnClaim.on(NodeEvent.Tap, this, this.claim);
    this.refresh();
    showCardLine(this.view);
  }

  protected override readonly reactions: Reactions = {
    // `OnlineRewardInfo` also arrives at midnight, when all rewards can be earned again.
    ...onAny([CmdCode.OnlineRewardInfo, CmdCode.OnlineRewardGet], () => this.refresh()),
    // A month card changes only its own line, so the rewards aren't judged again.
    [CmdCode.MonthlyCardBc]: () => showCardLine(this.view),
  };

  // ---- rewards and countdown

  private refresh() {
    const { list, lbVip, btnClaim } = this.view;
    const rows = OnlinerewardsRefMgr.it.getRefs();
    GameUtil.setList(list, rows, OnlinerewardsItem);
    // Must come before the button and the countdown below, which read the fields it sets.
    this.judge(rows);
    // Takes the VIP level of the first row to stand for the whole list.
    lbVip.text = StringUtil.format(Lang.m295, rows[0]?.vipLevel ?? 0);
    btnClaim.gray = !this.canClaim;
    RPMgr.setIcon(this.canClaim, btnClaim);
    this.showTime();
  }

  /** Finds the next reward, and whether the player can claim one now. VIP players can claim each reward twice. */
  private judge(rows: readonly OnlinerewardsRef[]) {
    const { re } = OnlinerewardsProxy;
    this.canClaim = false;
    this.isVipEnough = true;
    // Relies on rows ordered by the time they need: the loop below stops at this one and treats
    // the rows before it as earned.
    this.next = rows.find((row) => re.timeLeft(row) > 0);
    for (const row of rows) {
      if (row === this.next) break;
      // The plain reward comes first, and the VIP one counts only after it. If a row needs VIP 2,
      // its plain reward is taken and the player has VIP 1, isVipEnough becomes false and canClaim
      // stays as it was. An earlier or later row can still make canClaim true.
      if (!re.isReward(row.refId)) this.canClaim = true;
      else if (row.vipLevel > GlobalData.player.vipLevel) this.isVipEnough = false;
      else if (!re.isVipReward(row.refId)) this.canClaim = true;
    }
  }

  private showTime() {
    const { lbTime } = this.view;
    // Stops the previous countdown first, or it could overwrite the final text once no reward is
    // left.
    stopCountDown(lbTime);
    // The countdown takes an end time, not a duration: server time 1000 with 90 left gives 1090.
    // At the end refresh() finds the following reward and starts over.
    if (this.next)
      countDown(lbTime, TimerUtils.serverTime + OnlinerewardsProxy.re.timeLeft(this.next), () => this.refresh());
    else lbTime.text = Lang.m285;
  }

  // ---- claiming the reward

  private claim() {
    // The button is only gray and not disabled, so this check keeps a tap from sending a useless
    // request.
    if (!this.canClaim) return UIHelper.showTips(this.refusal);
    OnlinerewardsProxy.re.sendOnlineRewardGet();
  }

  /**
   * The VIP hint goes first, so it shows even while another reward is still counting down.
   * Otherwise the text depends on whether a reward is still to come.
   */
  private get refusal() {
    if (!this.isVipEnough) return Lang.m296;
    return this.next ? Lang.p850 : Lang.m285;
  }
}
