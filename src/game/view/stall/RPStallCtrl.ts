/**
 * Badge (red dot) of the stalls (摆摊), where the player's teams earn coins: shown if a team is free, and there are
 * enough talents (staff members) and stamina to send it.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { RPStallPath } from '../../../model/stall/RPStallPath';
import { StallProxy } from '../../../model/stall/StallProxy';
import { canSendTeam } from '../../../model/stall/stallTeam';
import { type Follows, itemCount } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';

class IdleTeam extends RPBaseFn<StallCtrl> {
  protected override onCheck() {
    const { re } = StallProxy;
    const isIdle = re.openTeams.some((row) => {
      const team = re.teamOf(row);
      return !!team && !team.isOut;
    });
    this.toggle(isIdle && canSendTeam(), RPStallPath.mainPath());
    return true;
  }
}

class StallCtrl extends RPFnCtrl {
  override readonly follows: Follows<StallCtrl> = {
    throttle: ['StallBattleInfo', 'StallDelayBuy', 'TalentActiveBc', itemCount(eItem.STALL_STRENGTH)],
  };
  protected readonly fn = new IdleTeam(this, eFnId.stall);
}

export const RPStallCtrl = new StallCtrl();
