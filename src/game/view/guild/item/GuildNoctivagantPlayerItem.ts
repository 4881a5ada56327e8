/**
 * Character of a guild member on the night tour (夜游), with their name, the rank and grade of their outfit, and their
 * latest chat message.
 */
import { Lang } from '../../../../core/text/Lang';
import { longToNumber } from '../../../../core/util/longToNumber';
import { StringUtil } from '../../../../core/util/StringUtil';
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import type { CmdChatBC } from '../../../../gen/proto/chat_pb';
import type { CmdGuildNoctivagantPlayerVO } from '../../../../gen/proto/guildNoctivagant_pb';
import { GuildNoctivagantPlayerItemUI } from '../../../../gen/ui/ui/guild/item/GuildNoctivagantPlayerItemUI';
import { ChatUtils } from '../../../../model/chat/ChatUtils';
import { DressHelper } from '../../../../model/dress/DressHelper';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import { GuildNoctivagantRefMgr } from '../../../../model/guild/config/GuildNoctivagantRefMgr';
import { GlobalData } from '../../../../model/player/GlobalData';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { ChatChannel } from '../../../../runtime/net/protocol/enums';

/**
 * Shows a member's figure with name, rank and grade, and a chat bubble with their latest guild
 * message. Data arrives in two ways: setData refreshes the member, and the chat broadcast fills
 * the bubble. Both rely on the stored player, so setData has to run before a guild message or a
 * tap arrives. The listener on the shared event centre lives until onDestroy removes it.
 */
const [OWN, OTHERS] = ['#e86678', '#7291d2'];

export class GuildNoctivagantPlayerItem extends GuildNoctivagantPlayerItemUI {
  override $varName = 'GuildNoctivagantPlayerItem';
  private player!: CmdGuildNoctivagantPlayerVO;
  /**
   * The clothing ids of the figure drawn last, joined into one string. This compares them by
   * value: [101, 205] becomes "101,205", even if each update brings a new array.
   */
  private look = '';

  constructor() {
    super();
    // The bubble stays hidden until the member's first message arrives.
    this.boxChat.visible = false;
    this.on(NodeEvent.Tap, this, ({ target }: PointerEvent) =>
      FriendUtil.showPlayerDetailView(this.player.playerId, target),
    );
    EventCenter.ED.on(CmdCode.ChatBc, this, this.onChat);
  }

  protected override onDestroy() {
    // The event centre outlives this item. Without this call it would go on calling onChat on a
    // destroyed view.
    EventCenter.ED.offAllCaller(this);
    super.onDestroy();
  }

  setData(player: CmdGuildNoctivagantPlayerVO) {
    this.player = player;
    const { rank, maxScore, playerName, playerId, clothingRefId } = player;
    const grades = GuildNoctivagantRefMgr.it;
    this.imgCrown.skin = rank === 1 ? 'ui/guildNoctivagant/commerce_wg.png' : '';
    this.lbRank.text = StringUtil.format(Lang.p508, rank);
    this.imgGrade.skin = grades.gradeSkin(grades.gradeOf(longToNumber(maxScore)));
    this.lbName.text = playerName;
    this.lbName.strokeColor = playerId === GlobalData.player.playerId ? OWN : OTHERS;
    // The data of members changes often. The character is only rendered again if the outfit has changed.
    if (this.look === clothingRefId.join()) return;
    this.look = clothingRefId.join();
    DressHelper.putModelWithClothes(this.boxFigure, clothingRefId, null, true);
  }

  private onChat({ chat }: CmdChatBC) {
    // Each item hears every chat broadcast, so it drops other channels and other senders. A
    // broadcast without a chat also stops here, which is why chat can be used freely below.
    if (chat?.channel !== ChatChannel.Guild || chat.sender?.playerId !== this.player.playerId) return;
    ToolHtmlText.setHtml(this.lbChat, ChatUtils.parseMsg(chat));
    // The text has to be set first, since its measured height sizes the bubble.
    this.boxChat.height = this.lbChat.textHeight + 20;
    // Keeps the bottom edge at 56 so that the bubble grows upwards. A text height of 30 gives a
    // height of 50 and a y of 6; a text height of 50 gives 70 and -14.
    this.boxChat.y = 56 - this.boxChat.height;
    this.boxChat.visible = true;
  }
}
