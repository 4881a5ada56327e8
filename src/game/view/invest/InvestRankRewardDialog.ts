/**
 * Dialog with the rewards for ranks in the guild war (商会争锋). Players claim them on the day after the last fight of a
 * week.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import { Handler, NodeEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { InvestRankRewardDialogUI } from '../../../gen/ui/ui/invest/InvestRankRewardDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { isMember } from '../../../model/guild/isMember';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { InvestRankMgr } from '../../../model/invest/InvestRankMgr';
import { InvestRefMgr } from '../../../model/invest/InvestRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { InvestState } from '../../../runtime/net/protocol/enums';
import { placeName } from '../common/showRank';
import { InvestRankGRewardItem } from './item/InvestRankGRewardItem';
import { InvestRankPRewardItem } from './item/InvestRankPRewardItem';
import { GUILD, PERSONAL, RPInvestPath } from './RPInvestPath';

/**
 * Shows the guild and personal rank rewards on two tabs and lets the player claim the one for the
 * open tab. The war's state picks between two sources: in `InvestState.show` the dialog asks for
 * and displays last week's ranks, otherwise this week's. Requests aren't awaited. Their replies
 * arrive as commands in `reactions`, which redraw the rows and the player's own place from
 * `InvestRankMgr` and `InvestProxy`. The field `tab` decides which list, place and claim request
 * are used.
 */
const { InvestRankInfo, InvestGuildRankInfo, InvestLastWeekRank, InvestLastWeekGuildRank } = CmdCode;
const { InvestRankReward, InvestGuildRankReward, InvestInfo, InvestStateBc } = CmdCode;

export class InvestRankRewardDialog extends BaseMediator<InvestRankRewardDialogUI> {
  static override readonly NAME = 'InvestRankRewardDialog';
  static override readonly fnId = eFnId.Invest;
  override readonly layout = InvestRankRewardDialogUI;

  private tab = GUILD;

  override onInitUI() {
    const { tab, btnGet } = this.view;
    tab.selectHandler = Handler.build(this, (index: number) => this.choose(index));
    // `GUILD` (0) and `PERSONAL` (1) serve both as positions of the tab buttons and as the last
    // part of the badge key, so the order of the tabs in the layout must match these values.
    for (const kind of [GUILD, PERSONAL]) RPMgr.setNode(tab.items[kind], RPInvestPath.rankRewardTypePath(kind));
    btnGet.on(NodeEvent.Tap, this, this.claim);
    // Players who aren't in a guild start on the personal tab.
    const first = isMember() ? GUILD : PERSONAL;
    tab.selectedIndex = first;
    this.choose(first);
    this.ask();
  }

  /**
   * False as well while the guild war info hasn't loaded, so the dialog then treats the ranks as
   * this week's and hides the claim button.
   */
  private get isSettling() {
    return InvestProxy.re.getInvestInfoVO()?.state === InvestState.show;
  }

  /**
   * Loads the ranks that the dialog shows: last week's on the day when rewards can be claimed, otherwise this week's.
   */
  private ask() {
    const { re } = InvestProxy;
    void (this.isSettling ? re.sendInvestLastWeekRank() : re.sendInvestRankInfo());
    void (this.isSettling ? re.sendInvestLastWeekGuildRank() : re.sendInvestGuildRankInfo());
  }

  /**
   * Fills only the list of the chosen tab and hides the other one. `this.tab` has to be set before
   * `showOwn`, which reads it to find the right place and reward.
   */
  private choose(tab: number) {
    const { listGuild, listPersonal } = this.view;
    this.tab = tab;
    if (tab === GUILD) GameUtil.setList(listGuild, InvestRefMgr.it.getGuildRankRefs(), InvestRankGRewardItem);
    else GameUtil.setList(listPersonal, InvestRefMgr.it.getRankRefs(), InvestRankPRewardItem);
    listGuild.visible = tab === GUILD;
    listPersonal.visible = tab === PERSONAL;
    this.showOwn();
  }

  /**
   * Picks one of four records by tab and state. It must use the same condition as `ask`, otherwise
   * the dialog would show a record that it hasn't requested.
   */
  private get place() {
    const { myInfo, guildInfo, myLastInfo, guildLastInfo } = InvestRankMgr.it;
    if (this.tab === GUILD) return this.isSettling ? guildLastInfo : guildInfo;
    return this.isSettling ? myLastInfo : myInfo;
  }

  private showOwn() {
    const { lblPlace, btnGet } = this.view;
    const { place, isSettling } = this;
    const info = InvestProxy.re.getInvestInfoVO();
    const isTaken = this.tab === GUILD ? info?.guildRankReward : info?.rankReward;
    lblPlace.text = `${isSettling ? '上周' : '本周'}：${placeName(place?.rank)}`;
    btnGet.visible = isSettling;
    btnGet.label = isTaken ? '已领取' : '领 取';
    // Clickable only if the reward hasn't been taken and the rank earns one. While the place is
    // still unknown, `place?.getRankIsReward()` is undefined and its negation true, so the button
    // stays grey until the reply arrives.
    btnGet.disabled = btnGet.gray = !!isTaken || !place?.getRankIsReward();
  }

  /**
   * Changes nothing on screen itself. The reply is one of the commands in `reactions`, and the
   * redraw then reads the claimed flag again.
   */
  private claim() {
    const isGuilds = this.tab === GUILD;
    void (isGuilds ? InvestProxy.re.sendInvestGuildRankReward() : InvestProxy.re.sendInvestRankReward());
  }

  protected override readonly reactions: Reactions = {
    ...onAny(
      [
        InvestRankInfo,
        InvestGuildRankInfo,
        InvestLastWeekRank,
        InvestLastWeekGuildRank,
        InvestRankReward,
        InvestGuildRankReward,
        InvestInfo,
      ],
      () => this.refresh(),
    ),
    // A change of state also changes which week `place` reads, so the matching ranks are requested
    // again. The immediate redraw updates the week label and the button without waiting for the
    // replies.
    [InvestStateBc]: () => {
      this.ask();
      this.refresh();
    },
  };

  private refresh() {
    for (const list of [this.view.listGuild, this.view.listPersonal]) list.refresh();
    this.showOwn();
  }
}
