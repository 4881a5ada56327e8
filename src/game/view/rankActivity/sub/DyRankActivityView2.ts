/** Tab page with all current ranking contests (有奖冲榜). Cross-server contests are listed first. */
import { SystemDescRefMgr } from '../../../../core/config/SystemDescRefMgr';
import { DynamicActivityNames } from '../../../../core/defs/DynamicActivityNames';
import { DynamicActivityState } from '../../../../core/defs/DynamicActivityState';
import { eSysType } from '../../../../core/defs/eSysType';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import { type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import { onAny, type Reactions } from '../../../../framework/Mediator';
import { DyRankActivityView2UI } from '../../../../gen/ui/ui/rankActivity/DyRankActivityView2UI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { EmptyTip } from '../../../../mg/view/common/EmptyTip';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../../model/activity/DynamicActivityVO';
import { KFChallengeGuildRankProxy } from '../../../../model/kfRankActivity/KFChallengeGuildRankProxy';
import { KFChallengeRankProxy } from '../../../../model/kfRankActivity/KFChallengeRankProxy';
import { DyRankActivityNewVO } from '../../../../model/rankActivity/DyRankActivityNewVO';
import type { DyRankActivityVO } from '../../../../model/rankActivity/DyRankActivityVO';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../../runtime/net/protocol/enums';
import { KFChallengeRankItem } from '../../kfChallengeRank/item/KFChallengeRankItem';
import { DyRankActivityItem } from '../item/DyRankActivityItem';

/**
 * Keeps one list of contests, `order`, and draws cards from it. Data moves in two steps:
 * findContests refills the list from the models and sends requests to the server, and the answers
 * arrive as command codes that make showCards rebuild the panel. Activity notifications therefore
 * start only the first step. Opening the tab runs both at once, so cards appear before any answer.
 * A tap on a card opens the details of its contest.
 */
const { RankActivity, kfRankActivity, kfGuildRankActivity } = CmdEnumActivityType;
const contests: readonly CmdEnumActivityType[] = [RankActivity, kfRankActivity, kfGuildRankActivity];
const { ACTIVITY_ALL_REFRESH, ACTIVITY_ADD_UPDATE, ACTIVITY_REMOVE } = DynamicActivityNames;
/**
 * Layout pixels by which a card covers the one above it: cards 150 high would start at 0, 140 and
 * 280.
 */
const OVERLAP = 10;

export class DyRankActivityView2 extends BaseSubMediator<DyRankActivityView2UI> {
  static override readonly NAME = 'DyRankActivityView2';
  override readonly layout = DyRankActivityView2UI;

  private readonly order = new DyRankActivityNewVO();

  override onInitUI() {
    const rules = SystemDescRefMgr.it.getSystemDescRefById(eSysType.challengeRank);
    ToolHtmlText.setHtml(this.view.lbDesc, rules?.desc ?? '');
  }

  override byTabChanged() {
    // The list has to be filled first, because showCards only reads it.
    this.findContests();
    this.showCards();
  }

  /** Updates the list of contests, and requests the leader of each. */
  private findContests() {
    this.order.setDyRankActivityVO();
    this.order.setDynamicActivityVO();
    for (const activity of this.order.getDynamicActivityVO()) {
      // A closed contest stays in the list and can keep its card; it just causes no request.
      if (isClosed(activity)) continue;
      const { activityId, activityType } = activity;
      if (activityType === kfGuildRankActivity) KFChallengeGuildRankProxy.re.sendCmdKfGuildRankListReq(activityId);
      else KFChallengeRankProxy.re.sendRankActivityInfo(activityId);
    }
  }

  protected override readonly reactions: Reactions = {
    ...onAny([NotifyName.ChallengeRank, ACTIVITY_ALL_REFRESH], () => this.findContests()),
    ...onAny([ACTIVITY_ADD_UPDATE, ACTIVITY_REMOVE], ({ activityType }) => {
      // The notification carries the activity's type, and a change to one outside the three
      // contest types is ignored.
      if (contests.includes(activityType)) this.findContests();
    }),
    ...onAny(
      [
        CmdCode.RankListInfo,
        CmdCode.KfRankActivityInfo,
        CmdCode.KfRankActivityRankList,
        CmdCode.KfGuildRankActivityInfo,
        CmdCode.KfGuildRankActivityRankList,
      ],
      () => this.showCards(),
    ),
  };

  // ---- list of ranking contests

  private showCards() {
    const { panel } = this.view;
    // Cards are rebuilt from nothing on each call, so the old ones must go first or they would
    // pile up under the new ones.
    panel.destroyChildren();
    let y = 0;
    const add = (card: Node, open: (event: PointerEvent) => void) => {
      card.on(NodeEvent.Tap, this, open);
      panel.addChild(card).pos(0, y);
      y += card.height - OVERLAP;
    };
    for (const activity of this.order.getDynamicActivityVO()) {
      // Contests that belong to a prize draw are shown on the screen of that draw.
      const ranked = activity.rows('kfRankActivityConfigRef')[0]?.refId;
      // Skipped before a card is made, so y doesn't move and no gap is left.
      if (KFChallengeRankProxy.KFLuckDrawRefIds.includes(ranked)) continue;
      const card = new KFChallengeRankItem();
      card.setData(activity);
      add(card, (event) => openAcrossServers(activity, event));
    }
    const own = this.order.getDyRankActivityVO();
    for (const state of own) {
      const card = new DyRankActivityItem();
      card.setData(state);
      add(card, (event) => openOwn(state, event));
    }
    // y is still 0 if no card was added, so it doubles as the test for an empty list.
    EmptyTip.checkTip(!y, Lang.x233, panel);
  }
}

/**
 * Relies on the numeric order of the states: `closed` and every state with a higher number count
 * as closed.
 */
const isClosed = (activity: DynamicActivityVO) =>
  DynamicActivityProxy.re.getActivityState(activity).state >= DynamicActivityState.closed;

/**
 * This dialog receives its state wrapped in an array, while the cross-server screens receive the
 * activity itself.
 */
function openOwn(state: DyRankActivityVO, { target }: PointerEvent) {
  ViewMgr.it.pushFrom(target, 'DyRankActivityDetailDialog', [state]);
}

function openAcrossServers(activity: DynamicActivityVO, { target }: PointerEvent) {
  // Checked at the tap, since the contest may have closed after its card was drawn. The player
  // then gets a tip and no screen opens.
  if (isClosed(activity)) return UIHelper.showTips(Lang.p510);
  const isGuild = activity.activityType === kfGuildRankActivity;
  const screen = isGuild ? 'KFChallengeRankGuildDetailView' : 'KFChallengeRankDetailView';
  // Requests current data before the screen opens; guild contests send no request here.
  if (!isGuild) KFChallengeRankProxy.re.sendRankActivityInfo(activity.activityId);
  ViewMgr.it.pushFrom(target, screen, activity);
}
