/** Line with the last chat message and the number of unread ones, for other screens. A tap opens the chat. */
import { eCHAT_TAB } from '../../../core/defs/eCHAT_TAB';
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { CmdChatBC } from '../../../gen/proto/chat_pb';
import { ChatPreviewViewUI } from '../../../gen/ui/ui/chat/ChatPreviewViewUI';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { ChatPrivateProxy } from '../../../model/chat/ChatPrivateProxy';
import { ChatProxy } from '../../../model/chat/ChatProxy';
import { ChatUtils } from '../../../model/chat/ChatUtils';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ChatChannel } from '../../../runtime/net/protocol/enums';
import { lineWithName } from './lineWithName';

const { World, Guild, Private, System, kuaFu, kuaFuRankActivity, kuaFuInvest, kuaFuStall } = ChatChannel;

/**
 * Channels that aren't listed, such as `World`, use the 'shijie' picture.
 */
const signs: Partial<Record<ChatChannel, string>> = {
  [kuaFu]: 'kuafu',
  [kuaFuRankActivity]: 'kuafu',
  [Guild]: 'shanghui',
  [System]: 'xtong',
  [kuaFuInvest]: 'huodong',
  [kuaFuStall]: 'huodong',
};

/** Returns the small picture that names a channel. It is shown before the channel's last message. */
export const channelSign = (channel: ChatChannel) => `ui/main/main_img_${signs[channel] ?? 'shijie'}.png`;

/**
 * The constructor subscribes to chat news and draws the first state, so an owner only has to add
 * the node and may set `type`. The text and the unread number are updated separately: `show`
 * handles the line, `count` the number.
 */
export class ChatPreviewView extends ChatPreviewViewUI {
  override $varName = 'ChatPreviewView';
  /** Chat tab that opens when the player taps the preview. */
  type = eCHAT_TAB.WORLD;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.open);
    const { ED } = EventCenter;
    // Each subscription names this node as its caller, which lets `dispose` remove them all with
    // one call.
    ED.on(CmdCode.ChatBc, this, ({ chat }: CmdChatBC) => {
      // A private message never replaces the text of the line. It only changes the unread number.
      if (chat && chat.channel !== Private) this.show(chat.channel);
      this.count();
    });
    for (const news of [CmdCode.ChatRevokeBc, CmdCode.GetChat]) {
      ED.on(news, this, () => {
        // Goes back to the world channel, whichever channel the line showed before.
        this.show(World);
        this.count();
      });
    }
    const { SetChatRead, ReadPrivateChat } = CmdCode;
    for (const news of [SetChatRead, ReadPrivateChat, NotifyName.CHAT_GET_PRIVATE_TAB]) ED.on(news, this, this.count);
    this.show(World);
    this.count();
  }

  /**
   * The event center is shared and outlives this node. Without this step its handlers would go on
   * running for a destroyed line.
   */
  dispose() {
    EventCenter.ED.offAllCaller(this);
  }

  protected override onDestroy() {
    this.dispose();
    super.onDestroy();
  }

  private open({ target }: PointerEvent) {
    if (!OpenMgr.checkTipsOpen(eFnId.chat)) return;
    // Reads `type` at the moment of the tap, so an owner can set it after creating the preview, as
    // `ChatOtherPanelScript` does.
    ViewMgr.it.pushFrom(target, 'ChatDialogView', [this.type]);
  }

  /** Shows the last message of a channel, or the last system message if the channel is empty. */
  private show(channel: ChatChannel) {
    this.imgChannel.skin = channelSign(channel);
    const chat = ChatProxy.re.getChannelChats(channel).at(-1) ?? ChatUtils.getSysChat(1)[0];
    // Messages from `kuaFu` stay hidden until the player has unlocked that chat.
    const isShut = chat?.channel === kuaFu && !OpenMgr.checkOpenId(eFnId.kfChat);
    // A system message needs no sender. Any other message must have one and must not be revoked: a
    // revoked guild message gives an empty line, while a system message without a sender is shown.
    const isShown = !!chat && !isShut && (chat.channel === System || (!!chat.sender && !chat.isRevoke));
    ToolHtmlText.setHtml(this.lbLine, lineWithName(isShown ? chat : undefined));
  }

  private count() {
    // Counts only private and guild messages. Unread messages in the world channel don't raise the
    // number.
    const count = ChatPrivateProxy.re.getPrivateNotReadCount() + ChatProxy.re.getChannelNotReadCount(Guild);
    this.boxCount.visible = count > 0;
    this.lbCount.text = String(count);
  }
}
