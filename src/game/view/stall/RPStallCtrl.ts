/** The stalls' badge: a team of hers waits, and she has the strength to send it. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RPStallPath } from '../../../model/stall/RPStallPath';
import { StallProxy } from '../../../model/stall/StallProxy';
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
    this.toggle(isIdle && ItemUtils.getResItemNum(eItem.STALL_STRENGTH) > 0, RPStallPath.mainPath());
    return true;
  }
}

class StallCtrl extends RPFnCtrl {
  override readonly follows: Follows<StallCtrl> = {
    throttle: ['StallBattleInfo', 'StallDelayBuy', itemCount(eItem.STALL_STRENGTH)],
  };
  protected readonly fn = new IdleTeam(this, eFnId.stall);
}

export const RPStallCtrl = new StallCtrl();
