/** List entry for a member who has applied to host the guild feast. */
import type { CmdGuildFeastVoteVO } from '../../../../gen/proto/guildFeast_pb';
import { GuildFeastApplicantItemUI } from '../../../../gen/ui/ui/guildFeast/item/GuildFeastApplicantItemUI';
import { leadToCard } from '../../guild/item/personRow';
import { showFigure } from '../showFigure';

/**
 * Shows an applicant's name and figure, and links the entry to the card of the player whose id
 * `setData` stored last.
 */
export class GuildFeastApplicantItem extends GuildFeastApplicantItemUI {
  override $varName = 'GuildFeastApplicantItem';
  private playerId = 0;

  constructor() {
    super();
    // The id is passed as a function, because no applicant is known yet during construction.
    leadToCard(this, () => this.playerId);
  }

  setData({ playerId, playerName }: CmdGuildFeastVoteVO) {
    this.playerId = playerId;
    this.lbName.text = playerName;
    showFigure(this.boxFigure, playerId);
  }
}
