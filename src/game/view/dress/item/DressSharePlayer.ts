/** Panel that shows which player has shared an outfit or a suit in the chat. */
import { PlayerIdentityRefMgr } from '../../../../core/config/PlayerIdentityRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import type { CmdChatPlayer } from '../../../../gen/proto/chat_pb';
import { DressSharePlayerUI } from '../../../../gen/ui/ui/dress/item/DressSharePlayerUI';
import { FriendUtil } from '../../../../model/friend/FriendUtil';

/**
 * Copies a chat player's data into the labels and keeps only the ID, which a tap on the head needs
 * later. That handler is registered once and reads the field when the tap comes, so a later
 * `setData` redirects it to the new player.
 */
export class DressSharePlayer extends DressSharePlayerUI {
  override $varName = 'DressSharePlayer';
  private playerId = 0;

  constructor() {
    super();
    this.viewHead.on(NodeEvent.Tap, this, () => FriendUtil.showPlayerDetailView(this.playerId));
  }

  setData({ playerId, playerName, guildName, playerPersonality, vipLevel, identityRefId }: CmdChatPlayer) {
    this.playerId = playerId;
    this.viewHead.setData(playerPersonality, vipLevel, playerId);
    this.lbName.text = playerName;
    // `||` also replaces an empty guild name; `??` would leave the label blank.
    this.lbGuild.text = guildName || Lang.p176;
    this.lbIdentity.text = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityRefId)?.name ?? '';
  }
}
