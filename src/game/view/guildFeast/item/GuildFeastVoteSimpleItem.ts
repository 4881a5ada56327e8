/** A candidate for the feast's host, one of many. */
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
