/** Dialog where the guild's president makes a vice-president the new president. */
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import { onAny } from '../../../framework/Mediator';
import { GuildChairmanTransferListDialogUI } from '../../../gen/ui/ui/guild/GuildChairmanTransferListDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { GuildChairmanTransferListItem } from './item/GuildChairmanTransferListItem';

/**
 * Lists the candidates once, on opening. The rows are GuildChairmanTransferListItem, and the list
 * is never refreshed here, because a nomination closes the dialog.
 */
export class GuildChairmanTransferListDialog extends BaseMediator<GuildChairmanTransferListDialogUI> {
  static override readonly NAME = 'GuildChairmanTransferListDialog';
  static override readonly fnId = eFnId.guild;
  override readonly layout = GuildChairmanTransferListDialogUI;

  override onInitUI() {
    const heirs = GuildProxy.re.getChairmanTransferList();
    GameUtil.setList(this.view.listMember, heirs, GuildChairmanTransferListItem);
    // With no candidates, the tip over the list explains that only a vice-president who has been
    // in the guild lately can take over, and that one should be appointed first.
    EmptyTip.checkTip(!heirs.length, '近日在会中的副会长才可接任，先任命一位吧', this.view.listMember);
  }

  /**
   * Both commands end the dialog's purpose: either a nomination went through, or the player is no
   * longer in the guild.
   */
  protected override readonly reactions = onAny([CmdCode.GuildNominate, CmdCode.GuildExit], () => this.destroy());
}
