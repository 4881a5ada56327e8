/** List entry with a vice-president who can become the guild's president. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { GuildChairmanTransferListItemUI } from '../../../../gen/ui/ui/guild/item/GuildChairmanTransferListItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GuildConst } from '../../../../model/guild/GuildConst';
import type { GuildMemberListItemShowVO } from '../../../../model/guild/GuildMemberListItemShowVO';
import { GuildProxy } from '../../../../model/guild/GuildProxy';
import { CmdMemberType } from '../../../../runtime/net/protocol/enums';
import { showPerson } from './personRow';

/**
 * Shows a candidate with job and contribution, and hands the presidency over after a confirmation.
 * `setData` must run before a tap, because `transfer` takes the player from the stored row.
 * Nothing is sent until the player confirms.
 */
export class GuildChairmanTransferListItem extends GuildChairmanTransferListItemUI {
  override $varName = 'GuildChairmanTransferListItem';
  private row!: GuildMemberListItemShowVO;

  constructor() {
    super();
    this.btnTransfer.on(NodeEvent.Tap, this, this.transfer);
  }

  setData(row: GuildMemberListItemShowVO) {
    this.row = row;
    showPerson(this, row.member.getInfo());
    this.lbJob.text = `(${row.getJob()})`;
    this.lbContribution.text = row.getContribution();
  }

  private transfer() {
    // Reads the id before the dialog opens. If the list refills this row in the meantime,
    // `handOver` still names the player who was tapped.
    const playerId = this.row.getPlayerId();
    const handOver = () => GuildProxy.re.sendGuildNominateReqMsg(playerId, CmdMemberType.PRESIDENT);
    UIHelper.showCommonConfirmViewWithTimer(Lang.p444, handOver, GuildConst.GUILD_HOLD_ON_TIME);
  }
}
