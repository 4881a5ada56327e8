/** Small list entry for a member who wants to host the guild feast. The player can vote for them. */
import type { CmdGuildFeastVoteVO } from '../../../../gen/proto/guildFeast_pb';
import { GuildFeastVoteSimpleItemUI } from '../../../../gen/ui/ui/guildFeast/item/GuildFeastVoteSimpleItemUI';
import { FeastCandidate } from './FeastCandidate';

export class GuildFeastVoteSimpleItem extends GuildFeastVoteSimpleItemUI {
  override $varName = 'GuildFeastVoteSimpleItem';
  private readonly candidate = new FeastCandidate(this);

  setData(candidate: CmdGuildFeastVoteVO) {
    this.btnVote.label = this.candidate.setData(candidate);
  }
}
