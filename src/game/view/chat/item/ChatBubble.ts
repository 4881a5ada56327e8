/** A line in its bubble, beside who said it: the player's own on the right, all others on the left. */

import { ChatBubbleMgr } from '../../../../core/config/ChatBubbleMgr';
import { InteractionOptionRefMgr } from '../../../../core/config/InteractionOptionRefMgr';
import { PlayerIdentityRefMgr } from '../../../../core/config/PlayerIdentityRefMgr';
import { DEFAULT_BUBBLE, DESIGN_PRIVATE_HEIGHT } from '../../../../core/defs/ChatSizes';
import { GUILD_TAG, IDENTITY_TAG } from '../../../../core/defs/Images';
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { callByName } from '../../../../framework/callByName';
import type { CmdChatPlayer } from '../../../../gen/proto/chat_pb';
import { ChatBubbleUI } from '../../../../gen/ui/ui/chat/item/ChatBubbleUI';
import { AccountManager } from '../../../../login/account/AccountManager';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import type { ChatLine } from '../../../../model/chat/ChatLine';
import { ChatProxy } from '../../../../model/chat/ChatProxy';
import { ChatUtils } from '../../../../model/chat/ChatUtils';
import { MsgUtil } from '../../../../model/chat/MsgUtil';
import { PlayerProxy } from '../../../../model/player/PlayerProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { ChatChannel, CmdPlayerPersonalityType } from '../../../../runtime/net/protocol/enums';
import { bubbleText, GAP, needsWarning, WARNING } from './lineKinds';

const { kuaFu, kuaFuInvest, kuaFuStall, Guild } = ChatChannel;
const [HEAD, NAME, BUBBLE] = [8, 134, 122];
const LEAST = { width: 130, height: 80 };
const MARGIN = { x: 80, y: 40 };
/** What a prank changes on its victim. */
enum Prank {
  Head = 1,
  Title,
  Frame,
  FrameAndSpeech,
}

interface Job {
  powerLevel: number;
  name: string;
}

export class ChatBubble extends ChatBubbleUI {
  /** A text before the speaker's name. */
  serverStr = '';
  private chat!: ChatLine;

  constructor() {
    super();
    this.lbMsg.leading = MsgUtil.getLeading();
    this.lbMsg.on(NodeEvent.Link, this, (name: string) => ChatUtils.onLink(name, this.chat));
    this.btnInteract.on(NodeEvent.Tap, this, this.interact);
  }

  draw(chat: ChatLine) {
    this.chat = chat;
    const { sender } = chat;
    if (!sender) return;
    const isOwn = ChatUtils.isSelf(chat);
    const wornOf = (type: CmdPlayerPersonalityType) => PlayerProxy.re.getPersonalityId(sender.playerPersonality, type);
    this.head.setData(sender.playerPersonality);
    this.head.setVip(sender.vipLevel, sender.playerId);
    this.title.setTitle(wornOf(CmdPlayerPersonalityType.designation), sender.playerId);
    this.lbName.text = this.serverStr + sender.playerName;
    const isAcross = [kuaFu, kuaFuInvest, kuaFuStall].includes(chat.channel);
    this.lbServer.text = isAcross ? AccountManager.ins().getServerNameById(sender.serverId, 2) : '';
    this.showTag(sender);
    this.imgBubble.skin = bubbleSkin(wornOf(CmdPlayerPersonalityType.chatBubble), isOwn);
    this.showPrank(sender.playerId);
    this.showText(isOwn);
    this.showBtnOperation(!isOwn && !isAcross);
    this.stand(isOwn);
  }

  /** Shows what can be done with who said it. */
  showBtnOperation(isShown: boolean) {
    this.btnInteract.visible = isShown && ViewMgr.it.isRegistered('ChatInteractDialog');
  }

  private showText(isOwn: boolean) {
    const { lbMsg, boxBubble, lbWarning } = this;
    ToolHtmlText.setHtml(lbMsg, bubbleText(this.chat));
    const { textWidth, textHeight } = lbMsg;
    boxBubble.size(Math.max(LEAST.width, textWidth + MARGIN.x), Math.max(LEAST.height, textHeight + MARGIN.y));
    const middle = (boxBubble.width - textWidth) / 2;
    lbMsg.pos(middle + (isOwn ? -4 : 6), (boxBubble.height - textHeight + MsgUtil.getLeading()) / 2);
    const below = Math.max(DESIGN_PRIVATE_HEIGHT, boxBubble.y + boxBubble.height + GAP);
    lbWarning.visible = needsWarning(this.chat);
    lbWarning.y = below;
    this.height = lbWarning.visible ? below + WARNING + GAP : below;
  }

  private stand(isOwn: boolean) {
    const { width, head, title, boxName, boxBubble, btnInteract } = this;
    const place = (left: number, size: number) => (isOwn ? width - left - size : left);
    head.x = place(HEAD, head.width * head.scaleX);
    title.x = place(HEAD, title.width * title.scaleX);
    boxName.x = place(NAME, boxName.width);
    boxBubble.x = place(BUBBLE, boxBubble.width);
    btnInteract.pos(boxBubble.x + boxBubble.width + 10, boxBubble.y + (boxBubble.height - btnInteract.height) / 2);
  }

  /** Her office in the guild's channel, her rank everywhere else. */
  private showTag({ identityRefId, type }: CmdChatPlayer) {
    const job = this.chat.channel === Guild ? callByName<Job>('GuildUtil', 'createBehavior', type) : undefined;
    const step = [6, 11, 16].find((level) => identityRefId <= level) ?? 21;
    const [skin, strokeColor] = job ? GUILD_TAG[job.powerLevel] : IDENTITY_TAG[step];
    this.lbTag.text = job?.name ?? PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityRefId)?.name ?? '';
    this.lbTag.strokeColor = strokeColor;
    this.imgTag.skin = skin;
  }

  private showPrank(playerId: number) {
    const prank = ChatProxy.re.getPrank(playerId);
    const option = prank && InteractionOptionRefMgr.it.getInteractionOptionRef(prank.prankOptId);
    if (!option) return;
    const { head } = this.head;
    const picture = PathUtil.getInteractionIcon(option.icon);
    if (option.operateRefId === Prank.Head) head.imgHead.skin = picture;
    else if (option.operateRefId === Prank.Title) {
      this.title.visible = true;
      this.title.imgTitle.skin = picture;
    } else {
      head.imgFrame.skin = picture;
      this.imgBubble.skin = PathUtil.getInteractionIcon(option.icon2);
    }
  }

  private interact({ target }: PointerEvent) {
    const { playerId = 0, playerName: name = '', serverId = 0 } = this.chat.sender ?? {};
    BeMgr.it.bindView('ChatInteractDialog', BeTransVO.create(target));
    ViewMgr.it.pushByName('ChatInteractDialog', { playerId, name, serverId });
  }
}

function bubbleSkin(bubbleId: number, isOwn: boolean) {
  const id = bubbleId || DEFAULT_BUBBLE;
  if (!isOwn || id !== DEFAULT_BUBBLE) return PathUtil.getChatBubbleUrl(id);
  return `ui/personnel/chatBubble/${ChatBubbleMgr.it.getChatBubbleById(id)?.icon ?? 'qpk_1'}_1.png`;
}
