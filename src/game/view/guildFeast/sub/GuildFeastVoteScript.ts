/**
 * Tab page where guild members vote for the host of their feast. A switch changes between small and large list entries.
 */
import { GameUtil } from '../../../../core/util/GameUtil';
import { NodeEvent } from '../../../../engine';
import type { Reactions } from '../../../../framework/Mediator';
import type { GuildFeastVoteUI } from '../../../../gen/ui/ui/guildFeast/GuildFeastVoteUI';
import { SMediator } from '../../../../mg/view/common/SMediator';
import { CommonName } from '../../../../model/common/CommonName';
import { CommonProxy } from '../../../../model/common/CommonProxy';
import { GuildFeastRefMgr } from '../../../../model/guild/config/GuildFeastRefMgr';
import { GuildFeastProxy } from '../../../../model/guild/GuildFeastProxy';
import { GuildProxy } from '../../../../model/guild/GuildProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdGuildFeastStatus, CmdMemberType } from '../../../../runtime/net/protocol/enums';
import { GuildFeastVoteDetailedItem } from '../item/GuildFeastVoteDetailedItem';
import { GuildFeastVoteSimpleItem } from '../item/GuildFeastVoteSimpleItem';
import { leadToManor } from '../seeManor';
import { showFigure } from '../showFigure';

/**
 * Chooses what the vote page shows, by phase and data: the candidates, a box for the case that
 * there are none, or a notice that no manor is unlocked. `flush` makes this choice and hands over
 * to `showCandidates` or `showPresident`. A vote or a tap on the switch runs only
 * `showCandidates`, which fills the list of the current mode and counts the votes left.
 */
const { Guild_Feast_Apply, Guild_Feast_Vote } = CmdGuildFeastStatus;
const KNOB = { left: 4, right: 112 };

export class GuildFeastVoteScript extends SMediator<GuildFeastVoteUI> {
  static override readonly NAME = 'GuildFeastVoteScript';

  /**
   * The mode lives only in this object, so a newly created page starts with the small entries.
   */
  private isDetailed = false;

  override onRegister() {
    const { lbSimple, lbDetailed, btnSee } = this.view;
    // Both labels do the same: a tap on either changes to the other mode, whichever is on.
    for (const label of [lbSimple, lbDetailed]) label.on(NodeEvent.Tap, this, this.switchMode);
    leadToManor(btnSee, () => this.presidentId);
  }

  private get presidentId() {
    const { guildMemberListData: members } = GuildProxy.re;
    // The result is 0 while the list has no president, and `leadToManor` ignores a tap with that
    // id.
    return members.find(({ type }) => type === CmdMemberType.PRESIDENT)?.baseInfo?.playerId ?? 0;
  }

  /** Reacts only to votes, because `GuildFeastMain` creates this page anew when the feast's data is loaded again. */
  protected override readonly reactions: Reactions = { [CmdCode.GuildFeatsVote]: () => this.showCandidates() };

  override flush() {
    const { boxEmpty, boxHost, boxCandidates, imgNobody, lbNote } = this.view;
    const feast = GuildFeastProxy.re.getGuildFeastVO();
    const isEarly = !feast || feast.status === Guild_Feast_Apply;
    // Unlocked manors matter only after enrolment. A missing feast counts as early, so `feast`
    // surely exists wherever `isEarly` is false.
    const isPossible = isEarly || feast.anyMemberHomeAreaUnlock;
    const hasCandidates = !isEarly && isPossible && feast.getVoteInfos().length > 0;
    // Exactly one of this notice, the candidates and the empty box is visible; `boxHost` is shown
    // independently of them.
    imgNobody.visible = !isPossible;
    boxCandidates.visible = hasCandidates;
    boxEmpty.visible = isPossible && !hasCandidates;
    boxHost.visible = !isEarly;
    if (isEarly || !isPossible) return;
    if (hasCandidates) this.showCandidates();
    else {
      lbNote.text = '没有人报名，便由会长安排东道主';
      this.showPresident();
    }
    // This runs with candidates and without, but not during enrolment or while no manor is
    // unlocked, because those cases return above.
    CommonProxy.re.dayFirstUpdate(CommonName.GuildFeastVote);
  }

  private showPresident() {
    const { lbHost, lbPresident, boxFigure } = this.view;
    const host = GuildFeastProxy.re.getGuildFeastVO()?.host;
    lbHost.text = `东道主 ${host?.nickname ?? '待定'}`;
    lbPresident.text = `会长 ${GuildProxy.re.guildInfoData?.baseInfo?.presidentName ?? ''}`;
    showFigure(boxFigure, this.presidentId);
  }

  private switchMode() {
    this.isDetailed = !this.isDetailed;
    this.showCandidates();
  }

  private showCandidates() {
    const { listSimple, listDetailed, lbTickets, imgKnob, lbSwitch } = this.view;
    const { re } = GuildFeastProxy;
    const feast = re.getGuildFeastVO();
    const candidates = feast?.getVoteInfos() ?? [];
    listSimple.visible = !this.isDetailed;
    listDetailed.visible = this.isDetailed;
    // The hidden list gets an empty array, so no entries are filled for candidates nobody can see
    // there.
    GameUtil.setList(listSimple, this.isDetailed ? [] : candidates, GuildFeastVoteSimpleItem);
    GameUtil.setList(listDetailed, this.isDetailed ? candidates : [], GuildFeastVoteDetailedItem);
    imgKnob.x = this.isDetailed ? KNOB.right : KNOB.left;
    // The label names the mode that a tap leads to, not the current one.
    lbSwitch.text = this.isDetailed ? '简略' : '详细';
    const left = (GuildFeastRefMgr.it.getConfigRef()?.voteNum ?? 0) - (re.getPlayerInfo()?.voteTimes ?? 0);
    // Outside the voting phase the count is 0, even if the player has votes left: with a limit of
    // 3 and 1 used, it shows 2 during the vote and 0 afterwards.
    lbTickets.text = feast?.status === Guild_Feast_Vote ? String(left) : '0';
  }
}
