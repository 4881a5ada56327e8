/**
 * Line with the last chat message, for screens of cross-server activities. A tap opens a chat panel.
 * To add it to a node of a screen, write `const chat = node.addComponent(ChatKFActPreview)`, then set `chat.channels`
 * and call `chat.flush()`.
 */
import { Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { NodeEvent, type PointerEvent, timer } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { ChatKFActPanelUI } from '../../../gen/ui/ui/chat/ChatKFActPanelUI';
import { ChatPreviewViewUI } from '../../../gen/ui/ui/chat/ChatPreviewViewUI';
import { SMediator } from '../../../mg/view/common/SMediator';
import { ChatProxy } from '../../../model/chat/ChatProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import type { ChatChannel } from '../../../runtime/net/protocol/enums';
import { ChatKFActView } from './ChatKFActView';
import { channelSign } from './ChatPreviewView';
import { lineWithName } from './lineWithName';

export class ChatKFActPreview extends SMediator {
  static override readonly NAME = '#ChatKFActPreview';

  channels: readonly ChatChannel[] = [];
  /** If set, only messages about this timed activity are shown. Needed if several activities share a channel. */
  activityId = '';
  /** Distance between the bottom of the chat panel and the bottom of this node, in layout pixels. */
  styleBottom = 0;
  private readonly line = new ChatPreviewViewUI();
  private panel: ChatKFActPanelUI | null = null;

  override onRegister() {
    this.view.addChild(this.line);
    this.line.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      event.stopPropagation();
      this.open();
    });
  }

  override onRemove() {
    this.panel?.destroy();
    this.panel = null;
  }

  override flush() {
    const isEmpty = (channel: ChatChannel) => !ChatProxy.re.getChannelChats(channel).length;
    for (const channel of this.channels.filter(isEmpty)) ChatProxy.re.sendGetChat(channel);
    this.show();
    timer.once(Second, this, this.show);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.ChatBc]: (news) => {
      if (news?.chat && this.channels.includes(news.chat.channel)) this.show();
      else this.count();
    },
    [CmdCode.SetChatRead]: () => this.count(),
  };

  private newest() {
    const last = this.channels.flatMap((channel) => ChatProxy.re.getActivityChats(this.activityId, channel).slice(-1));
    return last.sort((a, b) => Number(b.sendTime - a.sendTime))[0];
  }

  private show() {
    const chat = this.newest();
    this.line.imgChannel.skin = channelSign(chat?.channel ?? this.channels[0]);
    ToolHtmlText.setHtml(this.line.lbLine, lineWithName(chat?.isRevoke ? undefined : chat));
    this.count();
  }

  private count() {
    const count = this.channels.reduce((sum, channel) => sum + ChatProxy.re.getChannelNotReadCount(channel), 0);
    this.line.boxCount.visible = count > 0;
    this.line.lbCount.text = String(count);
  }

  open() {
    if (!OpenMgr.checkTipsOpen(eFnId.chat)) return;
    this.panel ??= this.makePanel();
    this.panel.visible = true;
  }

  private makePanel() {
    const panel = this.view.addChild(new ChatKFActPanelUI());
    Object.assign(panel, { centerX: 0, bottom: this.styleBottom });
    const chat = panel.addComponent(ChatKFActView);
    chat.channels = this.channels;
    chat.activityId = this.activityId;
    chat.flush();
    return panel;
  }
}
