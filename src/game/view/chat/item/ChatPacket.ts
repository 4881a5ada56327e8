/** Red packet in the chat: a gift that several players share. A tap opens it. */
import { eGameServerMsgRefId as Kind } from '../../../../core/defs/eGameServerMsgRefId';
import { ChatPacketUI } from '../../../../gen/ui/ui/chat/item/ChatPacketUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import { type ChatLine, linkOf } from '../../../../model/chat/ChatLine';
import { ChatUtils } from '../../../../model/chat/ChatUtils';
import { DATA_LINK } from '../../../../model/chat/chatLinks';
import { RedpacketMgr } from '../../../../model/redpacket/RedpacketMgr';

const PACKET = 134;
/**
 * Background, icon and colour of the packet's name, in the order in which `draw` unpacks them.
 */
const looks = {
  world: ['single/redpacket/hb_img_33.png', 'single/redpacket/2900003.png', '#c46949'],
  guild: ['single/redpacket/hb_img_34.png', 'single/redpacket/2900006.png', '#a47cb1'],
} as const;

/**
 * The packet's details come from the link in the message: `refId` finds the table row with the
 * texts, and `type` selects the look.
 */
export class ChatPacket extends ChatPacketUI {
  private chat!: ChatLine;

  constructor() {
    super();
    ClickEffect.onTap(this.boxPacket, this, () => ChatUtils.onLink(DATA_LINK, this.chat));
  }

  draw(chat: ChatLine) {
    this.chat = chat;
    const { refId, type } = linkOf(chat) ?? {};
    this.speaker.setData(chat);
    // Must follow `speaker.setData`, which determines whether the packet goes on the left or the
    // right.
    this.speaker.place(this.boxPacket, PACKET);
    const row = RedpacketMgr.it.getRedPacketRefById(refId ?? 0);
    // A message without a link, or with an unknown `refId`, shows the speaker but no packet.
    this.boxPacket.visible = !!row;
    if (row) {
      // Both kinds of world packet share one look; any other type gets the guild's.
      const isWorld = type === Kind.redpacketWorld || type === Kind.redpacketWorldSpokesman;
      const [bg, icon, color] = looks[isWorld ? 'world' : 'guild'];
      this.imgBg.skin = bg;
      this.imgIcon.skin = icon;
      this.lbDesc.text = row.desc;
      Object.assign(this.lbPacket, { text: row.name, color });
    }
  }
}
