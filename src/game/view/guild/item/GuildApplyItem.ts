/** List entry with a player who wants to join the guild. Leaders accept or reject them. */
import { NodeEvent } from '../../../../engine';
import type { CmdGuildPlayerInfo } from '../../../../gen/proto/guild_pb';
import { GuildApplyItemUI } from '../../../../gen/ui/ui/guild/item/GuildApplyItemUI';
import { GuildProxy } from '../../../../model/guild/GuildProxy';
import { CmdApplyAction } from '../../../../runtime/net/protocol/enums';
import { leadToCard, showPerson } from './personRow';

export class GuildApplyItem extends GuildApplyItemUI {
  override $varName = 'GuildApplyItem';
  private info!: CmdGuildPlayerInfo;

  constructor() {
    super();
    leadToCard(this.head, () => this.info.playerId);
    this.btnAccept.on(NodeEvent.Tap, this, () => this.decide(CmdApplyAction.ALLOW));
    this.btnReject.on(NodeEvent.Tap, this, () => this.decide(CmdApplyAction.REJECT));
  }

  setData(info: CmdGuildPlayerInfo) {
    this.info = info;
    showPerson(this, info);
    this.lbJob.text = `Lv.${info.level}`;
  }

  /** Accepts or rejects the player. Reloads the list on failure, because another leader may have decided already. */
  private async decide(action: CmdApplyAction) {
    const { re } = GuildProxy;
    await re.sendGuildProcessApplyReqMsg(action, this.info.playerId).catch(() => re.sendGuildApplyListReqMsg());
  }
}
