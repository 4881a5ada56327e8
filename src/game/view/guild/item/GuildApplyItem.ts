/** Somebody who wants to join the guild. */
import { NodeEvent, type PointerEvent } from '../../../../engine';
import type { CmdGuildPlayerInfo } from '../../../../gen/proto/guild_pb';
import { GuildApplyItemUI } from '../../../../gen/ui/ui/guild/item/GuildApplyItemUI';
import { GuildProxy } from '../../../../model/guild/GuildProxy';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdApplyAction } from '../../../../runtime/net/protocol/enums';
import { leadToCard, showPerson } from './personRow';

export class GuildApplyItem extends GuildApplyItemUI {
  override $varName = 'GuildApplyItem';
  private info!: CmdGuildPlayerInfo;

  constructor() {
    super();
    leadToCard(this.head, () => this.info.playerId);
    this.btnAccept.on(NodeEvent.Tap, this, (event: PointerEvent) => this.decide(CmdApplyAction.ALLOW, event));
    this.btnReject.on(NodeEvent.Tap, this, (event: PointerEvent) => this.decide(CmdApplyAction.REJECT, event));
  }

  setData(info: CmdGuildPlayerInfo) {
    this.info = info;
    showPerson(this, info);
    this.lbJob.text = `Lv.${info.level}`;
  }

  /** Where another leader was faster, the list is asked for anew. */
  private async decide(action: CmdApplyAction, { target }: PointerEvent) {
    BeMgr.it.bindCode(target, CmdCode.GuildProcessApply);
    const { re } = GuildProxy;
    await re.sendGuildProcessApplyReqMsg(action, this.info.playerId).catch(() => re.sendGuildApplyListReqMsg());
  }
}
