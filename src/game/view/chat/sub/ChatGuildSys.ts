/** List of guild news, above the messages of the guild's channel. */
import { GameServerMsgRefMgr } from '../../../../core/config/GameServerMsgRefMgr';
import { eChatFilterMsgShowType } from '../../../../core/defs/eChatFilterMsgShowType';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { EventCenter } from '../../../../framework/EventCenter';
import type { CmdChatBC } from '../../../../gen/proto/chat_pb';
import { ChatGuildSysUI } from '../../../../gen/ui/ui/chat/ChatGuildSysUI';
import { linkOf } from '../../../../model/chat/ChatLine';
import { ChatProxy } from '../../../../model/chat/ChatProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { ChatChannel } from '../../../../runtime/net/protocol/enums';
import { ChatGuildSysItem } from '../item/ChatGuildSysItem';

export class ChatGuildSys extends ChatGuildSysUI {
  override $varName = 'ChatGuildSys';

  constructor() {
    super();
    this.lbEmpty.text = Lang.m120;
    // Registered with `this` as the caller, which is how `onDestroy` removes both listeners at
    // once.
    EventCenter.ED.on(CmdCode.ChatBc, this, ({ chat }: CmdChatBC) => {
      if (chat?.channel === ChatChannel.Guild) this.draw();
    });
    // One reply can cover several channels, so the list is redrawn only if the guild's channel is
    // among them.
    EventCenter.ED.on(CmdCode.GetChat, this, ({ channels }: { channels: ChatChannel[] }) => {
      if (channels.includes(ChatChannel.Guild)) this.draw();
    });
    // Shows messages that `ChatProxy` already holds. Without this, the list would wait for the
    // next event.
    this.draw();
  }

  protected override onDestroy() {
    EventCenter.ED.offAllCaller(this);
    super.onDestroy();
  }

  private draw() {
    // Keeps a message only if its link has a type and the table entry for this type is shown as a
    // story. Messages without a link, with type 0 or with a type that isn't in the table are left
    // out.
    const news = ChatProxy.re.getChannelChats(ChatChannel.Guild).filter((chat) => {
      const type = linkOf(chat)?.type;
      return !!type && GameServerMsgRefMgr.it.getGameServerMsgRefById(type)?.showType === eChatFilterMsgShowType.Story;
    });
    GameUtil.setList(this.listNews, news, ChatGuildSysItem);
    this.lbEmpty.visible = !news.length;
    // Scrolls to the last entry. An empty list is skipped, because the index would be -1.
    if (news.length) this.listNews.scrollTo(news.length - 1);
  }
}
