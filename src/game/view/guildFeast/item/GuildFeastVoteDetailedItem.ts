/** A candidate for the feast's host, as large as fits. */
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
