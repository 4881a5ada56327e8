/** Shared code of the large and small list entries for members who want to host the guild feast. */
import { ECommonState } from '../../../../core/defs/ECommonState';
import { type Button, escapeMarkup, type Label, type Node, NodeEvent } from '../../../../engine';
import type { CmdGuildFeastVoteVO } from '../../../../gen/proto/guildFeast_pb';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GuildFeastRefMgr } from '../../../../model/guild/config/GuildFeastRefMgr';
import { GuildFeastProxy } from '../../../../model/guild/GuildFeastProxy';
import { CmdGuildFeastStatus } from '../../../../runtime/net/protocol/enums';
import { leadToManor } from '../seeManor';
import { showFigure } from '../showFigure';

/**
 * Fills the row of one candidate and sends the player's vote for them. `setData` keeps the
 * candidate and derives a state from the player's votes so far; the grey button and the later tap
 * both use that state, so a row shows a new vote only after `setData` runs again. A tap leads to a
 * confirmation first, and the request goes out when the player confirms.
 */
interface Controls {
  boxFigure: Node;
  btnSee: Node;
  lbName: Label;
  lbNum: Label;
  btnVote: Button;
}

export class FeastCandidate {
  private candidate: CmdGuildFeastVoteVO | undefined;
  private state = ECommonState.No;

  constructor(private readonly row: Controls) {
    row.btnVote.on(NodeEvent.Tap, this, this.vote);
    leadToManor(row.btnSee, () => this.candidate?.playerId ?? 0);
  }

  /** Shows a member, and returns the text for the vote button. */
  setData(candidate: CmdGuildFeastVoteVO) {
    this.candidate = candidate;
    const { playerId, playerName, num } = candidate;
    const { voteTimes = 0, votePlayerIds = [] } = GuildFeastProxy.re.getPlayerInfo() ?? {};
    const hasVoted = votePlayerIds.includes(playerId);
    // Without a configuration the limit counts as 0, so 0 >= 0 holds and nobody can vote.
    const isUsedUp = voteTimes >= (GuildFeastRefMgr.it.getConfigRef()?.voteNum ?? 0);
    // Having no votes left comes first: with a limit of 3 and 3 votes used, even a member the
    // player voted for gets `No`, although the button's text still says 已投票.
    this.state = isUsedUp ? ECommonState.No : hasVoted ? ECommonState.Already : ECommonState.Can;
    this.row.lbName.text = playerName;
    this.row.lbNum.text = `得票：${num}`;
    this.row.btnVote.gray = this.state !== ECommonState.Can;
    showFigure(this.row.boxFigure, playerId);
    return hasVoted ? '已投票' : '投票';
  }

  private vote() {
    const { candidate } = this;
    const { re } = GuildFeastProxy;
    if (!candidate) return;
    // The phase is read at the tap, because it can change after the row was filled.
    if (re.getGuildFeastVO()?.status !== CmdGuildFeastStatus.Guild_Feast_Vote)
      return UIHelper.showTips('投票时间已结束');
    if (this.state === ECommonState.No) return UIHelper.showTips('已无剩余票数');
    if (this.state === ECommonState.Already) return UIHelper.showTips('已给该玩家投过票了');
    const confirmCallback = () => re.sendGuildFeatsVotey(candidate.playerId);
    // Players choose their own names, so markup characters in them must show as plain text in the
    // dialog.
    const content = `是否对 ${escapeMarkup(candidate.playerName)} 投票？`;
    UIHelper.showGameTipsDialog({ content, hideClose: true, confirmCallback });
  }
}
