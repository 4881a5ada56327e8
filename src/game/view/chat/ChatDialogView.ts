/** Screen for the chat: a tab for each channel, and a text field to write messages. */
import type { ChatFaceRef } from '../../../core/config/ChatFaceRefMgr';
import { InteractionOptionRefMgr } from '../../../core/config/InteractionOptionRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { Second } from '../../../core/defs/Constants';
import { eCHAT_TAB } from '../../../core/defs/eCHAT_TAB';
import { eFnId } from '../../../core/defs/eFnId';
import { chatShowTips } from '../../../core/defs/Labels';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { hearChoices } from '../../../core/util/listBinding';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { escapeMarkup, type Node, NodeEvent, type PointerEvent, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import type { CmdChatBC } from '../../../gen/proto/chat_pb';
import { ChatDialogViewUI } from '../../../gen/ui/ui/chat/ChatDialogViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ChatPrivateProxy } from '../../../model/chat/ChatPrivateProxy';
import { ChatProxy } from '../../../model/chat/ChatProxy';
import { ChatUtils } from '../../../model/chat/ChatUtils';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { RedPacketProxy } from '../../../model/redpacket/RedPacketProxy';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ChatType, CmdRemoteFunction } from '../../../runtime/net/protocol/enums';
import { RemoteProxy } from '../../../runtime/net/RemoteProxy';
import { countDown } from '../common/countDown';
import { ChatContainerBase } from './ChatContainerBase';
import { countedLength, fitting, longest, stammered, withFace } from './chatText';
import { ChatItemCommon } from './item/ChatItemCommon';
import { ChatItemPrivate } from './item/ChatItemPrivate';
import { ChatViewItem } from './item/ChatViewItem';
import { ChaPrivateSub } from './sub/ChaPrivateSub';

declare global {
  interface ScreenArgs {
    /** Tab that opens first. If it is the private tab, `partnerId` opens the conversation with that player. */
    ChatDialogView: readonly [tab?: eCHAT_TAB, partnerId?: number] | undefined;
  }
}

const { KF, WORLD, GUILD, SYSTEM, PRIVATE } = eCHAT_TAB;
/** Milliseconds that the player has to wait between two messages. */
const PAUSE = 5 * Second;
/** If more messages than this are unread, a button appears that scrolls to the first of them. */
const MANY = 10;
/** If the end of the list is at least this many layout pixels away, a button appears that scrolls to the end. */
const FAR = 1000;
/** Distances of the message list from the top and the bottom of the screen, in layout pixels. */
const [TOP, BOTTOM] = [100, 128];
/** Space between the strips above the message list, such as the guild's news, in layout pixels. */
const STRIP_GAP = 6;
/** Value of `operateRefId` for pranks that make the victim's messages stammer. */
const STAMMERS = 4;
const NOTHING_SENT = { typed: '', rest: '' };

type Page = ChatContainerBase | ChaPrivateSub;

export class ChatDialogView extends BaseMediator<ChatDialogViewUI> {
  static override readonly NAME = 'ChatDialogView';
  static override readonly fnId = eFnId.chat;
  override readonly layout = ChatDialogViewUI;

  private tabs: eCHAT_TAB[] = [];
  private tab = KF;
  private readonly pages = new Map<eCHAT_TAB, Page>();
  /** ID of the player whose conversation opens when the private tab is shown next, or -1. */
  private partnerId = -1;
  private isPausing = false;
  /**
   * Message that is being sent: `typed` is the whole text that the player has written, `rest` the part beyond the
   * allowed length. When the server accepts the message, `rest` stays in the text field.
   */
  private sent = NOTHING_SENT;

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid210, this.view.inputMsg);
  }

  /** Returns the requested tab, if any. Remembers the requested private conversation, if any. */
  private takeArgs() {
    const [tab, partnerId = -1] = this.getArgs<'ChatDialogView'>() ?? [];
    this.partnerId = partnerId;
    return tab;
  }

  override onInitUI() {
    const hasKf =
      RemoteProxy.re.getFuncOpen(CmdRemoteFunction.KuaFuChat) &&
      OpenMgr.checkOpenId(eFnId.kfChat) &&
      !!RemoteProxy.re.getChatServerStr();
    this.tabs = [KF, WORLD, GUILD, SYSTEM, PRIVATE].slice(hasKf ? 0 : 1);
    this.bindControls();
    this.showTips();
    this.showPackets();
    this.drawTabs();
    this.changeTab(this.takeArgs() || this.tabs[0], true);
  }

  override onReopen() {
    this.changeTab(this.takeArgs() || this.tab);
  }

  override onClose() {
    super.onClose();
    this.view.faces.onClose();
    ChatPrivateProxy.re.currentPlayer = -1;
  }

  /** Returns the page of a tab. Builds it when the tab is first opened. */
  private pageOf(tab: eCHAT_TAB): Page {
    return this.pages.get(tab) ?? this.addPage(tab);
  }

  private addPage(tab: eCHAT_TAB) {
    const page = tab === PRIVATE ? new ChaPrivateSub() : new ChatContainerBase();
    if (page instanceof ChatContainerBase) {
      page.chatTab = tab;
      page.start(tab === SYSTEM ? ChatItemCommon : ChatItemPrivate);
      page.methScrollBottom = (isAtEnd) => this.onScroll(isAtEnd);
    } else {
      page.onTurn = (partner) => this.turnPrivate(partner);
    }
    Object.assign(this.view.boxList.addChild(page), { left: 0, right: 0, top: 0, bottom: 0 });
    this.pages.set(tab, page);
    return page;
  }

  private get page() {
    return this.pageOf(this.tab);
  }

  private get privatePage() {
    return this.pageOf(PRIVATE) as ChaPrivateSub;
  }

  private get list() {
    return this.page instanceof ChaPrivateSub ? this.page.container : this.page;
  }

  private bindControls() {
    const { view } = this;
    const on = (button: Node, run: (event: PointerEvent) => unknown) => button.on(NodeEvent.Tap, this, run);
    on(view.btnSend, this.send);
    on(view.btnFace, () => view.faces.setVisible(!view.faces.visible));
    opens(view.btnAddPartner, 'ChaAddPrivateDialog');
    on(view.btnReturn, () => this.privatePage.back());
    opens(view.btnPersonality, 'PlayerPersonalityView');
    opens(view.boxPacket, 'RedpacketInfoDialog');
    opens(view.lbAllServers, 'InvestServerList', () => ChatDialogView.NAME);
    on(view.btnUnread, this.goToUnread);
    on(view.btnNewest, () => this.list.scrollTo(this.list.length - 1));
    on(view.btnHideTips, () => {
      UserLocalStore.setChatSysTipsHide();
      this.layOut();
    });
    view.inputMsg.maxChars = longest();
    view.inputMsg.on(NodeEvent.Input, this, this.showLength);
    view.faces.onFace = (face: ChatFaceRef) => {
      view.inputMsg.text = withFace(view.inputMsg.text, face);
      this.showLength();
    };
    this.showLength();
  }

  // ---- tabs

  private drawTabs() {
    const { listTab } = this.view;
    listTab.itemRender = ChatViewItem;
    listTab.renderHandler = (cell: ChatViewItem, index: number) => {
      const tab = this.tabs[index];
      cell.setData(String(chatShowTips[tab]), index);
      cell.isSelect = tab === this.tab;
      cell.setReadNum(
        tab === PRIVATE
          ? ChatPrivateProxy.re.getPrivateNotReadCount()
          : ChatProxy.re.getChannelNotReadCount(ChatUtils.chatTabToSendChannel(tab)),
      );
    };
    hearChoices(listTab, (index) => this.tabs[index] !== this.tab && this.changeTab(this.tabs[index]));
    listTab.array = this.tabs;
  }

  changeTab(tab: eCHAT_TAB, isFirst = false) {
    // A locked private tab doesn't open. Instead, the current tab stays, or the first tab opens if none is open yet.
    if (tab === PRIVATE && !OpenMgr.checkTipsOpen(eFnId.privateChat)) {
      if (!isFirst) return;
      tab = this.tabs[0];
    }
    const { view } = this;
    if (!isFirst && this.tab === PRIVATE && tab !== PRIVATE) this.privatePage.onClose();
    this.tab = tab;
    const { page } = this;
    for (const other of this.pages.values()) other.visible = other === page;
    view.lbSystem.visible = tab === SYSTEM;
    view.boxPartner.visible = false;
    view.boxSend.visible = tab !== SYSTEM && tab !== PRIVATE;
    view.btnAddPartner.visible = tab === PRIVATE;
    view.faces.setVisible(false);
    view.listTab.refresh();
    this.layOut();
    if (page instanceof ChaPrivateSub) {
      page.setData(this.partnerId);
      this.partnerId = -1;
    } else {
      page.curNotReadCount = ChatProxy.re.getChannelNotReadCount(ChatUtils.chatTabToSendChannel(tab));
      page.onChangeTabIndex(tab);
    }
    view.imgDown.visible = false;
    this.showJumps();
    this.markRead();
    this.showBan();
  }

  /** Shows the controls for the conversation with `partner`, or for the list of conversations if `partner` is null. */
  private turnPrivate(partner: string | null) {
    if (this.tab !== PRIVATE) return;
    const { boxPartner, boxSend, btnAddPartner, lbPartner, faces } = this.view;
    const isOpen = partner !== null;
    boxPartner.visible = boxSend.visible = isOpen;
    btnAddPartner.visible = !isOpen;
    if (!isOpen) faces.setVisible(false);
    lbPartner.text = isOpen ? StringUtil.format(Lang.p866, partner) : '';
    this.showJumps();
  }

  /** Places the visible boxes below each other, and fits the message list into the remaining space. */
  private layOut() {
    const { boxTips, boxKf, guildNews, boxPartner, btnUnread, btnNewest, boxList } = this.view;
    boxTips.visible = !UserLocalStore.getChatSysTipsHide();
    boxKf.visible = this.tab === KF;
    guildNews.visible = this.tab === GUILD;
    let top = TOP;
    for (const strip of [boxTips, boxKf, guildNews, boxPartner, btnUnread]) {
      if (!strip.visible) continue;
      strip.top = top;
      top += strip.height + STRIP_GAP;
    }
    boxList.top = top;
    boxList.bottom = BOTTOM + (btnNewest.visible ? btnNewest.height + STRIP_GAP : 0);
  }

  private showTips() {
    const { lbTips, lbServers } = this.view;
    ToolHtmlText.setHtml(lbTips, Lang.m119 + escapeMarkup(GameUtil.getConstantRefValue('CHAT_FRIENDSHIP_TIPS')));
    lbServers.text = StringUtil.format(Lang.p1000, RemoteProxy.re.getChatServerStr());
  }

  private showPackets() {
    const { boxPacket, boxPackets, lbPackets } = this.view;
    boxPacket.visible = OpenMgr.checkOpenId(eFnId.Redpacket);
    const count = RedPacketProxy.re.getMinCount();
    boxPackets.visible = count > 0;
    lbPackets.text = String(count);
  }

  // ---- scrolling to unread and newest messages

  private onScroll(isAtEnd: boolean) {
    this.view.imgDown.visible = !isAtEnd;
    this.showJumps();
  }

  private showJumps() {
    const { btnUnread, btnNewest, imgDown } = this.view;
    const { visible, curNotReadCount, scrollBar } = this.list;
    btnUnread.visible = visible && curNotReadCount > MANY;
    btnUnread.label = `${curNotReadCount}条未读`;
    btnNewest.visible = visible && scrollBar.max - scrollBar.value >= FAR;
    if (btnNewest.visible) imgDown.visible = false;
    this.layOut();
  }

  private goToUnread() {
    const { list } = this;
    list.scrollTo(Math.max(0, list.length - list.curNotReadCount));
    list.curNotReadCount = 0;
    this.showJumps();
  }

  // ---- sending messages

  private showLength() {
    this.view.lbLength.text = `${countedLength(this.view.inputMsg.text)}/${longest()}`;
  }

  private send({ target }: PointerEvent) {
    const { view, tab } = this;
    const typed = view.inputMsg.text;
    const isStammering = this.isStammering();
    const text = fitting(isStammering ? stammered(typed) : typed);
    if (!text) return UIHelper.showTips(Lang.l43);
    if (tab === GUILD && !Number(GlobalData.player.guildId)) return UIHelper.showTips(Lang.m124);
    if (this.isPausing) return UIHelper.showTips(Lang.p292);
    this.isPausing = true;
    timer.once(PAUSE, this, () => {
      this.isPausing = false;
    });
    this.sent = { typed, rest: isStammering ? '' : typed.slice(text.length) };
    BeMgr.it.bindCode(target, CmdCode.SendChat);
    const { playerId, serverId } = tab === PRIVATE ? this.privatePage : { playerId: -1, serverId: 0 };
    const channel = ChatUtils.chatTabToSendChannel(tab);
    void ChatProxy.re.sendSendChat(channel, ChatType.NormalMsg, text, playerId, '', serverId);
    view.faces.setVisible(false);
  }

  /** Removes the sent message from the field. Keeps the part that was too long, and text that was typed since. */
  private dropSent() {
    const { inputMsg } = this.view;
    const { typed, rest } = this.sent;
    if (inputMsg.text.startsWith(typed)) inputMsg.text = rest + inputMsg.text.slice(typed.length);
    this.sent = NOTHING_SENT;
    this.showLength();
  }

  private isStammering() {
    const prank = ChatProxy.re.getPrank(GlobalData.player.playerId);
    const option = prank && InteractionOptionRefMgr.it.getInteractionOptionRef(prank.prankOptId);
    return option?.operateRefId === STAMMERS;
  }

  /** Replaces the text field with a countdown while the spokesman has banned the player from the world channel. */
  private showBan() {
    const { boxBan, inputMsg, lbLength, lbBan } = this.view;
    const left = this.tab === WORLD ? SpokesmanProxy.re.infoVO.bannedChatTime : 0;
    const show = (isBanned: boolean) => {
      boxBan.visible = isBanned;
      inputMsg.visible = lbLength.visible = !isBanned;
    };
    const textOf = (ms: number) => TimerUtils.leftTime(ms, 'hh:mm:ss');
    show(true);
    countDown(lbBan, TimerUtils.serverTime + left, () => show(false), textOf);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.RedPacketSendBc, CmdCode.RedPacketTakeReward], () => this.showPackets()),
    [CmdCode.ChatBc]: (push) => this.redraw(push),
    ...onAny([CmdCode.ChatRevokeBc, CmdCode.GetChat], () => this.redraw()),
    [CmdCode.SendChat]: () => {
      this.dropSent();
      // Scrolls to the player's own message, even if they were reading older ones.
      this.list.goToLast();
    },
    ...onAny([CmdCode.SetChatRead, CmdCode.ReadPrivateChat, NotifyName.CHAT_GET_PRIVATE_TAB], () =>
      this.view.listTab.refresh(),
    ),
    [NotifyName.ChatPrivateScroll]: () => this.showJumps(),
    ...onAny([CmdCode.SpokesmanPermissionCancelBc, CmdCode.SpokesmanRedPacketBc, CmdCode.SpokesmanPermissionBc], () =>
      this.showBan(),
    ),
  };

  private redraw(push?: CmdChatBC) {
    const { page } = this;
    if (page instanceof ChatContainerBase) {
      page.onChangeTabIndex(this.tab, false);
      // The list gets shorter when the player leaves a guild, because its messages are removed.
      page.curNotReadCount = Math.min(page.curNotReadCount, page.length);
    }
    this.view.listTab.refresh();
    this.showJumps();
    const channel = push?.chat?.channel;
    if (!channel || channel === ChatUtils.chatTabToSendChannel(this.tab)) this.markRead();
  }

  private markRead() {
    if (this.tab === PRIVATE) return this.view.listTab.refresh();
    const channel = ChatUtils.chatTabToSendChannel(this.tab);
    if (ChatProxy.re.getChannelNotReadCount(channel)) ChatProxy.re.sendSetChatRead(channel);
  }
}
