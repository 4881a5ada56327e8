/**
 * Map screen of the guild war (商会争锋), where players send teams to locations in six cities to earn items and fight
 * rivals.
 */
import { Day } from '../../../core/defs/Constants';
import { EInvestLogType } from '../../../core/defs/EInvestLogType';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Node, NodeEvent, type PointerEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { InvestCityMainUI } from '../../../gen/ui/ui/invest/InvestCityMainUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { closeWithDialogs } from '../../../mg/view/common/closeWithActivity';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ChatChannel, InvestState } from '../../../runtime/net/protocol/enums';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { ChatKFActPreview } from '../chat/ChatKFActPreview';
import { countDown } from '../common/countDown';
import { putRing } from '../mainCity/ringEffect';
import { RPInvestGuild, RPInvestPath } from './RPInvestPath';
import { countDownBlessing, isBlessed } from './widget/blessedHours';
import { WidgetMapScene } from './widget/WidgetMapScene';
import { WidgetMyTeam } from './widget/WidgetMyTeam';

/** Types of log entries: somebody has attacked a team, or a team has finished its work. */
const [CHALLENGED, ENDED] = [2, 3];

/**
 * The setup attaches the map, team and chat widgets, then asks the server for the locations and
 * for the log. After that the screen lives on notifications. Each of the three that carry the
 * state of the war either closes the screen or restarts the countdown and redraws the map and the
 * blessing. The map widget must be in its field before such a notification arrives, because the
 * reaction calls it directly.
 */
export class InvestCityMain extends BaseMediator<InvestCityMainUI> {
  static override readonly NAME = 'InvestCityMain';
  static override readonly fnId = eFnId.Invest;
  override readonly layout = InvestCityMainUI;

  private map!: WidgetMapScene;

  override onInitUI() {
    const { view } = this;
    view.viewRes.dataSource = eItem.DIAMONDS;
    view.viewRes1.dataSource = eItem.DOLLAR;
    view.btnGift.visible = !SdkUtils.hideRecharge;
    this.bind();
    this.map = view.map.addComponent(WidgetMapScene);
    view.myTeam.addComponent(WidgetMyTeam).flush();
    const chat = view.chat.addComponent(ChatKFActPreview);
    chat.channels = [ChatChannel.kuaFuInvest, ChatChannel.Guild];
    chat.flush();
    for (const [node, path] of this.badges) RPMgr.setNode(node, path);
    for (const paths of [RPInvestPath, RPInvestGuild])
      this.sendNotification(NotifyName.CheckRPToggle, false, paths.actionLeaf());
    // The setup flushes the team and chat widgets itself but not the map. The map is flushed in
    // the reactions below, once the state of the war has been checked.
    void InvestProxy.re.sendInvestCityPointInfo();
    void this.tellNews();
  }

  private bind() {
    const { view } = this;
    opens(view.btnReport, 'InvestLog');
    opens(view.btnStronghold, 'InvestBuildingView');
    opens(view.btnMyInvest, 'InvestMyInvest');
    opens(view.btnRank, 'InvestRankDialog');
    opens(view.btnRankReward, 'InvestRankRewardDialog');
    opens(view.btnGift, 'InvestShopView');
    // The tap must not bubble up to the view. The view's own handler hides the panel, so without
    // this stop a tap that opens the panel would close it again at once.
    view.btnBlessing.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      event.stopPropagation();
      view.blessing.visible = !view.blessing.visible;
    });
    // Taps that reach the view from elsewhere on the screen close the blessing panel.
    view.on(NodeEvent.Tap, this, () => Object.assign(view.blessing, { visible: false }));
  }

  private get badges(): [Node, string][] {
    const { btnStronghold, btnGift, btnRankReward, btnReport } = this.view;
    return [
      [btnStronghold, RPInvestPath.buildingPath()],
      [btnGift, RPInvestPath.giftPath()],
      [btnRankReward, RPInvestPath.rankRewardPath()],
      [btnReport, RPInvestPath.reportPath()],
    ];
  }

  /** Shows a dialog if the player's teams were attacked or have returned since the last visit. */
  private async tellNews() {
    // Reading the log here leaves the read flags alone. The last tab of InvestLog sends the
    // request that marks entries as read.
    const { investLog } = await InvestProxy.re.sendInvestLog(EInvestLogType.Invest);
    const news = investLog.filter(({ type, read }) => !read && (type === CHALLENGED || type === ENDED));
    // The reply may come after the player has left, so a destroyed view gets no dialog.
    if (news.length && !this.view?.destroyed) ViewMgr.it.pushByName('InvestTips', news);
  }

  // ---- notifications and the blessing

  protected override readonly reactions: Reactions = {
    // A change in a city's state can affect the blessing, so only that part is redrawn and the
    // countdown goes on.
    [CmdCode.InvestCityStateBc]: () => this.showBlessing(),
    ...onAny([CmdCode.InvestInfo, CmdCode.InvestCityPointInfo, CmdCode.InvestStateBc], () => {
      // Missing information counts as not fighting, because undefined differs from the fight
      // state. In both cases the screen closes before anything is drawn.
      if (InvestProxy.re.getInvestInfoVO()?.state !== InvestState.fight) return closeWithDialogs(this);
      const { lblTime } = this.view;
      // The fight lasts until the next midnight of the server: at 20:00 the label starts at four
      // hours.
      countDown(lblTime, TimerUtils.getNowZeroPoint() + Day, () => {
        lblTime.text = Lang.p181;
        closeWithDialogs(this);
      });
      this.map.flush();
      this.showBlessing();
    }),
  };

  private showBlessing() {
    const { btnBlessing, imgBlessing, boxEffect, lblBlessingTime, blessing } = this.view;
    const isActive = isBlessed();
    // The button only turns gray and is not disabled, so its tap handler stays in use and the
    // panel can be opened outside the blessed hours too.
    btnBlessing.gray = !isActive;
    imgBlessing.visible = boxEffect.visible = isActive;
    putRing(boxEffect);
    countDownBlessing(lblBlessingTime);
    // The panel is updated even while hidden, so it is current when the player opens it.
    blessing.update();
  }
}
