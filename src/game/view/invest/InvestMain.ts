/**
 * Main screen of the guild war (商会争锋), where players send out teams to earn items for their guild and fight rivals.
 * Shows the current phase, the week and the servers that take part.
 */
import { Day, Minute } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Node, NodeEvent, type PointerEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { InvestMainUI } from '../../../gen/ui/ui/invest/InvestMainUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { isMember } from '../../../model/guild/isMember';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { InvestRefMgr } from '../../../model/invest/InvestRefMgr';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ChatChannel, InvestState } from '../../../runtime/net/protocol/enums';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { ChatKFActPreview } from '../chat/ChatKFActPreview';
import { countDown } from '../common/countDown';
import { RPInvestPath } from './RPInvestPath';

/**
 * Turns the state of the war into what the screen shows: a picture, a label, a countdown and a
 * range of dates. The setup draws once from information already held and then requests fresh data.
 * Notifications about the war or its state lead back to the same drawing method. The button to the
 * map works only during the fight, and its handler checks membership and state again when tapped.
 */
const { ready, show, truce, fight } = InvestState;
const WEEK = 7 * Day;

/**
 * Everything the drawing method needs to know about one state. The picture is the number in an
 * image's file name, or empty if the state has no image.
 */
interface Phase {
  picture: string;
  label: string;
  /** Server time when the next phase of the guild war begins, in milliseconds. */
  end: number;
  /** Which week the screen shows: 0 for this week, -1 for last week, 1 for next week. */
  weeks: number;
}

/**
 * Only the truce ends at a configured time of day. The show and fight phases run to the next
 * midnight, and the ready phase ends at a weekly time.
 */
function phaseOf(state: InvestState): Phase {
  const midnight = TimerUtils.getNowZeroPoint();
  switch (state) {
    case ready:
      return { picture: '1', label: Lang.m125, end: TimerUtils.formatTimeWeekly(TimerUtils.serverTime, 9), weeks: 1 };
    case show:
      return { picture: '3', label: Lang.m126, end: midnight + Day, weeks: -1 };
    case truce:
      // The configured end counts minutes from midnight, so a value of 600 would mean 10:00.
      return { picture: '2', label: Lang.m125, end: midnight + InvestRefMgr.it.getConfig().end * Minute, weeks: 0 };
    case fight:
      return { picture: '', label: Lang.m127, end: midnight + Day, weeks: 0 };
  }
}

export class InvestMain extends BaseMediator<InvestMainUI> {
  static override readonly NAME = 'InvestMain';
  static override readonly fnId = eFnId.Invest;
  override readonly layout = InvestMainUI;

  override onInitUI() {
    const { view } = this;
    view.viewRes.dataSource = eItem.DIAMONDS;
    view.viewRes1.dataSource = eItem.DOLLAR;
    view.btnGift.visible = !SdkUtils.hideRecharge;
    // Passes the screen as the caller, so that handlers run with the right context.
    const on = (node: Node, run: (event: PointerEvent) => unknown) => node.on(NodeEvent.Tap, this, run);
    on(view.btnAction, (event) => this.goToWar(event));
    opens(view.btnRank, 'InvestRankDialog');
    opens(view.btnRankReward, 'InvestRankRewardDialog');
    opens(view.btnGift, 'InvestShopView');
    opens(view.btnSee, 'InvestServerList');
    on(view.btnShop, (event) => GetWayMgr.it.pushMediatorOfId(eGetWay.InvestShop, InvestMain.NAME, event));
    for (const [node, path] of this.badges) RPMgr.setNode(node, path);
    const chat = view.chat.addComponent(ChatKFActPreview);
    chat.channels = [ChatChannel.kuaFuInvest, ChatChannel.Guild];
    chat.flush();
    // Shows what is already known without waiting for the two requests below.
    this.draw();
    void InvestProxy.re.sendInvestInfo();
    void InvestProxy.re.sendInvestAllCity();
  }

  private get badges(): [Node, string][] {
    const { btnGift, btnRankReward, btnAction } = this.view;
    return [
      [btnGift, RPInvestPath.giftPath()],
      [btnRankReward, RPInvestPath.rankRewardPath()],
      [btnAction, RPInvestPath.investAction()],
    ];
  }

  protected override readonly reactions = drawsAt([CmdCode.InvestInfo, CmdCode.InvestStateBc], () => this.draw());

  private draw() {
    const { view } = this;
    const info = InvestProxy.re.getInvestInfoVO();
    // Before the first reply there may be no information, and the view then stays as it is until a
    // notification redraws it.
    if (!info) return;
    const { picture, label, end, weeks } = phaseOf(info.state);
    const isFight = info.state === fight;
    view.boxState.visible = !isFight;
    // The fight has an empty picture, which gives an empty skin instead of a path without a
    // number. The box around it is hidden then as well.
    view.imgState.skin = picture && `single/invest/kfshtz_05_${picture}.png`;
    // The button depends on the state alone. Players without a guild can tap it during the fight
    // and are sent to the list of guilds.
    view.btnAction.disabled = view.btnAction.gray = !isFight;
    view.lblState.text = label;
    const now = TimerUtils.serverTime;
    // Both ends move by whole weeks. In the show phase the offset is -1, so the range lies seven
    // days back; in the ready phase it lies seven days ahead.
    const from = TimerUtils.formatTimeWeekly(now, 2) + weeks * WEEK;
    // The last subtraction takes off one millisecond, not a week. The range then ends just before
    // day 8 starts, and the label names the day before it.
    const to = TimerUtils.formatTimeWeekly(now, 8) + weeks * WEEK - 1;
    view.lblWeek.text = [from, to].map((time) => TimerUtils.format(time, Lang.m85)).join('-');
    view.lblServers.text = info.getServerNames().join('、');
    countDown(view.lblTime, end, Lang.p181);
  }

  /**
   * Membership comes first: a player without a guild sees a tip and the list of guilds, whatever
   * the state. For members the state is read anew, and outside the fight the tap does nothing.
   */
  private goToWar(event: PointerEvent) {
    if (!isMember()) {
      UIHelper.showTips(Lang.m186);
      ViewMgr.it.pushFrom(event.target, 'GuildListDialog');
    } else if (InvestProxy.re.getInvestInfoVO()?.state === fight) ViewMgr.it.pushFrom(event.target, 'InvestCityMain');
  }
}
