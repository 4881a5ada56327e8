/** The lines of a page of the chat, the newest at the end. */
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

/** The list needs this long to know how far it goes. */
const SETTLES = 8;
/** This close to the end counts as the end. */
const SLACK = 10;

export class ChatContainerBase extends ExtList {
  chatTab = eCHAT_TAB.WORLD;
  /** Channels' names stand before their lines. */
  showPrefix = true;
  chatWin = eCHAT_WIN.WIN;
  /** As the owner last set it: how many lines she hasn't seen. */
  curNotReadCount = 0;
  /** Only what was said about this activity. */
  activityId = '';
  /** Hears whether the list stands at its end, whenever it moves. */
  methScrollBottom: ((isAtEnd: boolean) => void) | null = null;
  private readonly ruler = new LineRuler();
  /** Lines that were given, such as those of a conversation; without them the channels' own. */
  private given: readonly ChatLine[] | null = null;

  /** Takes the class of its rows. */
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

  /** Shows a tab's channels anew; without a jump, the end stays in sight only if it was. */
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
    timer.frameOnce(SETTLES, this, () => this.scrollTo(this.length - 1));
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

/** It stands in a strip of its own. */
function isGuildNews(chat: ChatLine) {
  const type = linkOf(chat)?.type;
  const row = type && GameServerMsgRefMgr.it.getGameServerMsgRefById(type);
  return !!row && row.showType !== eChatFilterMsgShowType.None;
}
