/** List of chat messages, with the newest at the end. */
import { GameServerMsgRefMgr } from '../../../core/config/GameServerMsgRefMgr';
import { eCHAT_TAB } from '../../../core/defs/eCHAT_TAB';
import { eCHAT_WIN } from '../../../core/defs/eCHAT_WIN';
import { eChatFilterMsgShowType } from '../../../core/defs/eChatFilterMsgShowType';
import { Global } from '../../../core/defs/Global';
import { ExtList, timer } from '../../../engine';
import { type ChatLine, linkOf } from '../../../model/chat/ChatLine';
import { ChatProxy } from '../../../model/chat/ChatProxy';
import { ChatUtils } from '../../../model/chat/ChatUtils';
import { MsgUtil } from '../../../model/chat/MsgUtil';
import { ChatChannel } from '../../../runtime/net/protocol/enums';
import type { ChatItemBase } from './item/ChatItemBase';
import { LineRuler } from './item/lineKinds';

/** Frames that the list needs to calculate its full height after new messages have been set. */
const SETTLES = 8;
/** The list counts as scrolled to its end if at most this many layout pixels are left below its visible part. */
const SLACK = 10;

export class ChatContainerBase extends ExtList {
  chatTab = eCHAT_TAB.WORLD;
  /** True if the channel's name is shown before each message. */
  showPrefix = true;
  chatWin = eCHAT_WIN.WIN;
  /** Number of unread messages. The screen that contains this list sets it. */
  curNotReadCount = 0;
  /** If set, only messages about this timed activity are shown. */
  activityId = '';
  /** Called whenever the list scrolls, with true if its end is visible. */
  methScrollBottom: ((isAtEnd: boolean) => void) | null = null;
  private readonly ruler = new LineRuler();
  /** Messages of a private conversation. If null, the list shows the messages of its channels. */
  private given: readonly ChatLine[] | null = null;

  /** Sets up the list. `row` is the class of its entries. */
  start(row: new () => ChatItemBase) {
    this.repeatX = 1;
    this.spaceY = MsgUtil.getLeading();
    this.itemRender = row;
    this.renderHandler = (cell: ChatItemBase, index: number) => {
      cell.showPrefix = this.showPrefix;
      cell.setData(this.array[index]);
    };
    this.enableAutoCellSize((chat: ChatLine) => this.ruler.heightOf(chat));
    this.scrollBar.changeHandler = () => this.methScrollBottom?.(this.isScrollBottom());
  }

  /** Shows the current messages of a tab. Scrolls to the end if `jump` is true or if the end was visible before. */
  onChangeTabIndex(tab: eCHAT_TAB, jump = true) {
    this.onChangeTabChannel(ChatUtils.chatTabToChannel(tab), jump);
  }

  onChangeTabChannel(channels: readonly ChatChannel[], jump = true) {
    const follows = jump || this.isScrollBottom();
    this.setMessage(null, this.chatWin, channels);
    if (follows) this.goToLast();
  }

  setMessage(lines: readonly ChatLine[] | null, win: eCHAT_WIN, channels: readonly ChatChannel[]) {
    this.chatWin = win;
    this.given = lines ?? this.given;
    const all = this.given ?? ChatProxy.re.getActivityChats(this.activityId, ...channels);
    const isPrivate = channels.includes(ChatChannel.Private);
    const mayHoldNews = channels.includes(ChatChannel.Guild);
    const shown = all.filter(
      (chat) => (!chat.isRevoke || ChatUtils.isSelf(chat)) && !(mayHoldNews && isGuildNews(chat)),
    );
    this.array = Global.isChatFiltrateCheck && !isPrivate ? ChatUtils.filtrateChat(shown) : shown;
  }

  setInitMessage(win: eCHAT_WIN, channels: readonly ChatChannel[]) {
    this.clearItems();
    this.setMessage(null, win, channels);
  }

  goToLast() {
    // Scrolls at the end of this frame, because screens change the height of the list when it scrolls. They may still be
    // placing it now.
    timer.callLater(this, this.scrollToLast);
    timer.frameOnce(SETTLES, this, () => this.scrollToLast());
  }

  private scrollToLast() {
    this.scrollTo(this.length - 1);
  }

  clearItems() {
    this.given = null;
  }

  isScrollBottom() {
    const { value, max } = this.scrollBar;
    return value <= 0 ? max <= SLACK : max > SLACK && value >= max;
  }

  protected override onDestroy() {
    this.ruler.destroy();
    super.onDestroy();
  }
}

/** Returns true for guild news, which are shown in a list of their own above the chat. */
function isGuildNews(chat: ChatLine) {
  const type = linkOf(chat)?.type;
  const row = type && GameServerMsgRefMgr.it.getGameServerMsgRefById(type);
  return !!row && row.showType !== eChatFilterMsgShowType.None;
}
