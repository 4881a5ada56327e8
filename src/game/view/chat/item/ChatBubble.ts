/** Chat message in a speech bubble beside its sender. Messages of the logged-in player are on the right. */
import { ChatBubbleMgr } from '../../../../core/config/ChatBubbleMgr';
import { InteractionOptionRefMgr } from '../../../../core/config/InteractionOptionRefMgr';
import { DEFAULT_BUBBLE, DESIGN_PRIVATE_HEIGHT } from '../../../../core/defs/ChatSizes';
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { ChatBubbleUI } from '../../../../gen/ui/ui/chat/item/ChatBubbleUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import type { ChatLine } from '../../../../model/chat/ChatLine';
import { ChatProxy } from '../../../../model/chat/ChatProxy';
import { ChatUtils } from '../../../../model/chat/ChatUtils';
import { MsgUtil } from '../../../../model/chat/MsgUtil';
import { PlayerProxy } from '../../../../model/player/PlayerProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { CmdPlayerPersonalityType } from '../../../../runtime/net/protocol/enums';
import { isAcross } from './ChatSpeaker';
import { bubbleText, GAP, needsWarning, WARNING } from './lineKinds';

/**
 * Distance of the bubble from the sender's side of the row, as passed to `speaker.place`.
 * `INTERACT` is the gap between the bubble and the button.
 */
const BUBBLE = 122;
const INTERACT = 10;
const LEAST = { width: 130, height: 80 };
/**
 * Total space around the text, both sides together: 80 in width means 40 on the left and 40 on the
 * right.
 */
const MARGIN = { x: 80, y: 40 };
/** Part of the victim's messages that a prank changes. The values match `operateRefId` in the data table for pranks. */
enum Prank {
  Head = 1,
  Title,
  Frame,
  FrameAndSpeech,
}

/**
 * Draws one message at a time: the speaker supplies portrait, name and side, the text decides the
 * size of the bubble, and the button follows the bubble. Everything is set again in `draw`, so one
 * instance can show different messages in turn.
 */
export class ChatBubble extends ChatBubbleUI {
  private chat!: ChatLine;

  constructor() {
    super();
    this.lbMsg.leading = MsgUtil.getLeading();
    // Reads `this.chat` when the link is tapped, so this single listener also works after `draw`
    // has set another message.
    this.lbMsg.on(NodeEvent.Link, this, (name: string) => ChatUtils.onLink(name, this.chat));
    this.btnInteract.on(NodeEvent.Tap, this, this.interact);
  }

  /**
   * The order matters. `speaker.setData` decides the side that `place` uses, and the prank's
   * pictures must come after the normal ones, which they replace. The text sets the size of the
   * bubble, which is needed to align it on the right and to put the button beside it.
   */
  draw(chat: ChatLine) {
    this.chat = chat;
    const { sender } = chat;
    if (!sender) return;
    const isOwn = ChatUtils.isSelf(chat);
    const bubbleId = PlayerProxy.re.getPersonalityId(sender.playerPersonality, CmdPlayerPersonalityType.chatBubble);
    this.speaker.setData(chat);
    this.imgBubble.skin = bubbleSkin(bubbleId, isOwn);
    this.showPrank(sender.playerId);
    this.showText(isOwn);
    // Hidden for the player's own messages and in channels that span several servers.
    this.showBtnOperation(!isOwn && !isAcross(chat));
    const { boxBubble, btnInteract } = this;
    this.speaker.place(boxBubble, BUBBLE);
    btnInteract.x = boxBubble.x + boxBubble.width + INTERACT;
    btnInteract.y = boxBubble.y + (boxBubble.height - btnInteract.height) / 2;
  }

  /** Shows or hides the button that opens actions for the sender, such as pranks. */
  showBtnOperation(isShown: boolean) {
    this.btnInteract.visible = isShown;
  }

  /**
   * Sizes the bubble around the text. For example, text of 100 by 30 gives a bubble of 180 by 80:
   * the width is 100 + 80, while 30 + 40 = 70 is below the least height. The text then starts at x
   * = 36 in the player's own messages and at 46 in others.
   */
  private showText(isOwn: boolean) {
    const { lbMsg, boxBubble, lbWarning } = this;
    ToolHtmlText.setHtml(lbMsg, bubbleText(this.chat));
    const { textWidth, textHeight } = lbMsg;
    boxBubble.size(Math.max(LEAST.width, textWidth + MARGIN.x), Math.max(LEAST.height, textHeight + MARGIN.y));
    const middle = (boxBubble.width - textWidth) / 2;
    lbMsg.pos(middle + (isOwn ? -4 : 6), (boxBubble.height - textHeight + MsgUtil.getLeading()) / 2);
    // The row is at least `DESIGN_PRIVATE_HEIGHT` high, so a short bubble still leaves room for
    // the speaker.
    const below = Math.max(DESIGN_PRIVATE_HEIGHT, boxBubble.y + boxBubble.height + GAP);
    lbWarning.visible = needsWarning(this.chat);
    lbWarning.y = below;
    // A visible warning adds 42 + 5 = 47. `LineRuler` in `lineKinds` adds the same amount when it
    // measures the message in advance, so change both together.
    this.height = lbWarning.visible ? below + WARNING + GAP : below;
  }

  /**
   * Replaces parts of the normal look with the prank's pictures. Without a prank, or without an
   * entry for it in the table, everything stays as `draw` has set it.
   */
  private showPrank(playerId: number) {
    const prank = ChatProxy.re.getPrank(playerId);
    const option = prank && InteractionOptionRefMgr.it.getInteractionOptionRef(prank.prankOptId);
    if (!option) return;
    const { title } = this.speaker;
    const { head } = this.speaker.head;
    const picture = PathUtil.getInteractionIcon(option.icon);
    if (option.operateRefId === Prank.Head) head.imgHead.skin = picture;
    else if (option.operateRefId === Prank.Title) {
      // Removes the sender's own title first. Some titles are animations, and would stay visible over the picture of
      // the prank.
      title.setTitle(0, playerId);
      title.visible = true;
      title.imgTitle.skin = picture;
    } else {
      // Reached for every value other than `Head` and `Title`. Here `icon` is the frame and
      // `icon2` the bubble.
      head.imgFrame.skin = picture;
      this.imgBubble.skin = PathUtil.getInteractionIcon(option.icon2);
    }
  }

  private interact({ target }: PointerEvent) {
    const { playerId = 0, playerName: name = '', serverId = 0 } = this.chat.sender ?? {};
    ViewMgr.it.pushFrom(target, 'ChatInteractDialog', { playerId, name, serverId });
  }
}

/**
 * An ID of 0 counts as the default bubble. Only the player's own messages with the default bubble
 * use a picture from the `personnel` folder; if the table has no entry, that is
 * `ui/personnel/chatBubble/qpk_1_1.png`.
 */
function bubbleSkin(bubbleId: number, isOwn: boolean) {
  const id = bubbleId || DEFAULT_BUBBLE;
  if (!isOwn || id !== DEFAULT_BUBBLE) return PathUtil.getChatBubbleUrl(id);
  return `ui/personnel/chatBubble/${ChatBubbleMgr.it.getChatBubbleById(id)?.icon ?? 'qpk_1'}_1.png`;
}
