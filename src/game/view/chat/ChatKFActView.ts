/** Chat panel on the screens of a cross-server activity: a tab for each channel, and a text field to write messages. */
import { Second } from '../../../core/defs/Constants';
import { Lang } from '../../../core/text/Lang';
import { hearChoices } from '../../../core/util/listBinding';
import { NodeEvent, type PointerEvent, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import type { ChatKFActPanelUI } from '../../../gen/ui/ui/chat/ChatKFActPanelUI';
import { opens } from '../../../mg/view/common/opens';
import { SMediator } from '../../../mg/view/common/SMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ChatProxy } from '../../../model/chat/ChatProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ChatChannel, ChatType } from '../../../runtime/net/protocol/enums';
import { ChatContainerBase } from './ChatContainerBase';
import { countedLength, fitting, longest, withFace } from './chatText';
import { ChatItemPrivate } from './item/ChatItemPrivate';
import { ChatViewItem } from './item/ChatViewItem';

/**
 * Tab titles. A channel that isn't listed here gets an empty title.
 */
const names: Partial<Record<ChatChannel, string>> = {
  [ChatChannel.Guild]: Lang.p897,
  [ChatChannel.kuaFuRankActivity]: Lang.m282,
  [ChatChannel.kuaFuInvest]: Lang.m282,
  [ChatChannel.kuaFuStall]: Lang.m282,
};
/**
 * Shortest time between two messages sent from this panel.
 */
const PAUSE = 5 * Second;

/**
 * The owner sets `channels` and `activityId` first and then calls `flush` once, since each call
 * adds another page for every channel. After that, `turn` decides which page is visible, and the
 * notifications keep the open page and the unread numbers on the tabs up to date.
 */
export class ChatKFActView extends SMediator<ChatKFActPanelUI> {
  static override readonly NAME = '#ChatKFActView';

  channels: readonly ChatChannel[] = [];
  activityId = '';
  /**
   * One page for each channel, all made in `flush`. Changing tabs only switches their visibility.
   */
  private readonly pages = new Map<ChatChannel, ChatContainerBase>();
  /**
   * Set only by `turn`, after it has accepted the tab. It stays undefined if the first tab is
   * refused.
   */
  private channel: ChatChannel | undefined;
  private isPausing = false;

  get curChannel() {
    return this.channel;
  }

  override onRegister() {
    const { view } = this;
    view.btnHide.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      // Keeps the tap from travelling on to the nodes that contain this panel.
      event.stopPropagation();
      view.visible = false;
    });
    view.btnSend.on(NodeEvent.Tap, this, this.send);
    view.btnFace.on(NodeEvent.Tap, this, () => view.faces.setVisible(!view.faces.visible));
    opens(view.btnPersonality, 'PlayerPersonalityView');
    view.inputMsg.maxChars = longest();
    view.inputMsg.on(NodeEvent.Input, this, this.showLength);
    view.faces.setVisible(false);
    view.faces.onFace = (face) => {
      view.inputMsg.text = withFace(view.inputMsg.text, face);
      this.showLength();
    };
    this.showLength();
  }

  override onRemove() {
    this.view.faces.onClose();
  }

  override flush() {
    const { listTab, boxList } = this.view;
    for (const channel of this.channels) {
      const page = boxList.addChild(new ChatContainerBase());
      Object.assign(page, { left: 0, right: 0, top: 0, bottom: 0, visible: false });
      // Set before `start`, so the page already knows its activity when it begins.
      page.activityId = this.activityId;
      page.start(ChatItemPrivate);
      this.pages.set(channel, page);
    }
    listTab.itemRender = ChatViewItem;
    listTab.renderHandler = (cell: ChatViewItem, index: number) => {
      const channel = this.channels[index];
      cell.setData(names[channel] ?? '', index);
      cell.isSelect = channel === this.channel;
      cell.setReadNum(ChatProxy.re.getChannelNotReadCount(channel));
    };
    hearChoices(listTab, (index) => this.turn(this.channels[index]));
    listTab.array = [...this.channels];
    this.turn(this.channels[0]);
  }

  private turn(channel: ChatChannel) {
    // `Number` makes 0, '0', an empty string and undefined all count as having no guild. The
    // return comes before any change, so the earlier tab stays open.
    if (channel === ChatChannel.Guild && !Number(GlobalData.player.guildId)) return UIHelper.showTips(Lang.m124);
    this.channel = channel;
    for (const [own, page] of this.pages) page.visible = own === channel;
    this.pages.get(channel)?.onChangeTabChannel([channel]);
    // Opening a tab counts as reading it. Other channels keep their unread numbers.
    this.markRead();
    this.view.listTab.refresh();
  }

  private markRead() {
    const { channel } = this;
    // Skips the request if nothing is unread, so repeated taps on a tab and repeated news cause no
    // needless traffic.
    if (!channel || !ChatProxy.re.getChannelNotReadCount(channel)) return;
    ChatProxy.re.sendSetChatRead(channel);
  }

  // ---- notifications, also while the panel is hidden

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.ChatBc, CmdCode.ChatRevokeBc], (news) => {
      const { channel } = this;
      if (channel) {
        this.pages.get(channel)?.onChangeTabChannel([channel], false);
        // News without a chat is treated as news about the open channel. A message in another
        // channel isn't marked as read, so the refresh below shows it as a number on its tab.
        if ((news?.chat?.channel ?? channel) === channel) this.markRead();
      }
      this.view.listTab.refresh();
    }),
    [CmdCode.SetChatRead]: () => this.view.listTab.refresh(),
  };

  // ---- sending messages

  private showLength() {
    this.view.lbLength.text = `${countedLength(this.view.inputMsg.text)}/${longest()}`;
  }

  /**
   * Sends as much of the text as fits into one message, and removes this part from the text field at once. If the
   * server refuses the message, this part is lost.
   */
  private send({ target }: PointerEvent) {
    const { inputMsg, faces } = this.view;
    // `fitting` must return an unchanged beginning of the text, because its length is used below
    // to cut the sent part off. If it trimmed or replaced characters, the cut would fall in the
    // wrong place.
    const text = fitting(inputMsg.text);
    if (!text) return UIHelper.showTips(Lang.l43);
    if (this.isPausing) return UIHelper.showTips(Lang.p292);
    // Set before the request goes out, so a quick second tap is refused. The timer ends the pause
    // whether or not the server has answered.
    this.isPausing = true;
    timer.once(PAUSE, this, () => {
      this.isPausing = false;
    });
    BeMgr.it.bindCode(target, CmdCode.SendChat);
    // Falls back to the world channel while no tab has been accepted.
    const channel = this.channel ?? ChatChannel.World;
    void ChatProxy.re.sendSendChat(channel, ChatType.NormalMsg, text, undefined, this.activityId);
    // Keeps the part that didn't fit, ready for the next message. With 50 characters in the field
    // and 40 of them sent, the last 10 remain.
    inputMsg.text = inputMsg.text.slice(text.length);
    faces.setVisible(false);
    this.showLength();
  }
}
