/** Sender of a chat message, with portrait, title, name and rank. Placed on the right for the player's own messages. */
import { PlayerIdentityRefMgr } from '../../../../core/config/PlayerIdentityRefMgr';
import { GUILD_TAG, IDENTITY_TAG } from '../../../../core/defs/Images';
import type { Node } from '../../../../engine';
import { ChatSpeakerUI } from '../../../../gen/ui/ui/chat/item/ChatSpeakerUI';
import { AccountManager } from '../../../../login/account/AccountManager';
import type { ChatLine } from '../../../../model/chat/ChatLine';
import { ChatUtils } from '../../../../model/chat/ChatUtils';
import { GuildUtil } from '../../../../model/guild/GuildUtil';
import { PlayerProxy } from '../../../../model/player/PlayerProxy';
import { ChatChannel, CmdPlayerPersonalityType } from '../../../../runtime/net/protocol/enums';

const { kuaFu, kuaFuInvest, kuaFuStall, Guild } = ChatChannel;
const [HEAD, NAME] = [8, 134];
const NAME_ROOM = 420;

/** Returns true if the message is in a channel where players of several servers write. */
export const isAcross = ({ channel }: ChatLine) => [kuaFu, kuaFuInvest, kuaFuStall].includes(channel);

export class ChatSpeaker extends ChatSpeakerUI {
  override $varName = 'ChatSpeaker';
  /** Text that is shown before the sender's name. */
  serverStr = '';
  private isOwn = false;

  setData(chat: ChatLine) {
    const { sender } = chat;
    if (!sender) return;
    const { playerId, playerName, playerPersonality, vipLevel, serverId } = sender;
    this.isOwn = ChatUtils.isSelf(chat);
    this.head.setData(playerPersonality);
    this.head.setVip(vipLevel, playerId);
    const titleId = PlayerProxy.re.getPersonalityId(playerPersonality, CmdPlayerPersonalityType.designation);
    this.title.setTitle(titleId, playerId);
    this.showName(this.serverStr + playerName);
    this.lbServer.text = isAcross(chat) ? AccountManager.ins().getServerNameById(serverId, 2) : '';
    this.showTag(chat);
    this.place(this.head, HEAD);
    this.place(this.title, HEAD);
    this.place(this.boxName, NAME);
  }

  /** Limits the width of long names, so that they don't reach beyond the screen. */
  private showName(name: string) {
    const { lbName } = this;
    Object.assign(lbName, { text: name, width: Number.NaN });
    if (lbName.textWidth > NAME_ROOM) lbName.width = NAME_ROOM;
  }

  /** Moves a node to the given distance from the left side, or from the right side for the player's own messages. */
  place(node: Node, margin: number) {
    node.x = this.isOwn ? this.width - margin - node.width * node.scaleX : margin;
  }

  /** Shows the sender's position in the guild if this is the guild's channel, otherwise the sender's merchant rank. */
  private showTag({ channel, sender }: ChatLine) {
    const { identityRefId = 0, type } = sender ?? {};
    const job = channel === Guild && type ? GuildUtil.createBehavior(type) : undefined;
    const step = [6, 11, 16].find((level) => identityRefId <= level) ?? 21;
    const [skin] = job ? GUILD_TAG[job.getPowerLevel()] : IDENTITY_TAG[step];
    this.lbTag.text = job?.getJob() ?? PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityRefId)?.name ?? '';
    this.imgTag.skin = skin;
  }
}
