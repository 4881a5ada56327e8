/** Large list entry for a member who wants to host the guild feast. The player can vote for them. */
import type { CmdGuildFeastVoteVO } from '../../../../gen/proto/guildFeast_pb';
import { GuildFeastVoteDetailedItemUI } from '../../../../gen/ui/ui/guildFeast/item/GuildFeastVoteDetailedItemUI';
import { FeastCandidate } from './FeastCandidate';

export class GuildFeastVoteDetailedItem extends GuildFeastVoteDetailedItemUI {
  override $varName = 'GuildFeastVoteDetailedItem';
  private readonly candidate = new FeastCandidate(this);

  setData(candidate: CmdGuildFeastVoteVO) {
    this.lbVote.text = this.candidate.setData(candidate);
  }
}
