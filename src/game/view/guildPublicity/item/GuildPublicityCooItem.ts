/** List entry for a guild member who is looking for a partner to advertise the guild with. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { escapeMarkup, NodeEvent } from '../../../../engine';
import type { CmdGuildPublicityHallVO, CmdGuildPublicityPlayerVO } from '../../../../gen/proto/guildPublicity_pb';
import { GuildPublicityCooItemUI } from '../../../../gen/ui/ui/guildPublicity/item/GuildPublicityCooItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GuildPublicityProxy } from '../../../../model/guild/GuildPublicityProxy';
import { GlobalData } from '../../../../model/player/GlobalData';
import { PlayerProxy } from '../../../../model/player/PlayerProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { CmdPlayerPersonalityType } from '../../../../runtime/net/protocol/enums';
import { leadToCard } from '../../guild/item/personRow';

/**
 * Shows one invitation from the partner list and lets the player accept it. setData keeps the
 * player of the entry, and the tap handlers set up in the constructor read it only when they run,
 * so they follow the entry when it gets new data. The player's own invitation shows a waiting
 * label instead of the join button.
 */
export class GuildPublicityCooItem extends GuildPublicityCooItemUI {
  override $varName = 'GuildPublicityCooItem';
  private player: CmdGuildPublicityPlayerVO | undefined;

  constructor() {
    super();
    leadToCard(this.head, () => this.player?.playerId ?? 0);
    this.btnJoin.on(NodeEvent.Tap, this, this.join);
  }

  setData({ player }: CmdGuildPublicityHallVO) {
    this.player = player;
    if (!player) return;
    const { playerId, nickname, playerPersonality } = player;
    const isOwn = playerId === GlobalData.player.playerId;
    this.lbName.text = nickname;
    this.head.setData(playerPersonality);
    const bubble = PlayerProxy.re.getPersonalityId(playerPersonality, CmdPlayerPersonalityType.chatBubble);
    this.imgBubble.skin = PathUtil.getChatBubbleUrl(bubble);
    this.btnJoin.visible = !isOwn;
    this.lbWait.visible = isOwn;
  }

  private join() {
    // Holds on to the player named in the question. Even if the entry gets other data while the
    // confirmation is open, the request goes to the person the player agreed to.
    const { player } = this;
    if (!player) return;
    // Nicknames are chosen by players, so their markup characters are escaped before they go into
    // the formatted question.
    UIHelper.showConfirmView(StringUtil.format(Lang.z43, escapeMarkup(player.nickname)), () =>
      GuildPublicityProxy.re.sendGuildPublicityCoChoose(player.playerId),
    );
  }
}
