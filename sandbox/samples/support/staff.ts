/** Recruits talents (staff members) for the player, because a new account has too few for a team. */
import { WishType } from '../../../src/core/defs/WishType';
import { DialogViewManager } from '../../../src/mg/view/common/DialogViewManager';
import { TalentProxy } from '../../../src/model/talent/TalentProxy';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { WishTreeCostType } from '../../../src/runtime/net/protocol/enums';
import { SocketClient } from '../../../src/runtime/net/SocketClient';

const ENOUGH = 10;

export async function recruitTeams() {
  for (let draw = 0; draw < 3 && TalentProxy.re.talentInfoVOs.length < ENOUGH; draw++) {
    await SocketClient.it.send(CmdCode.WishTree, { refId: WishType.TALENT1, costType: WishTreeCostType.TenSummon });
    // Closes the dialogs that introduce the recruited talents.
    DialogViewManager.ins().clear();
  }
}
