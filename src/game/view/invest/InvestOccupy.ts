/** Dialog where the player sends a team to a free location in the guild war (商会争锋). */
import { Minute } from '../../../core/defs/Constants';
import { NotifyName } from '../../../core/defs/NotifyName';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { InvestOccupyUI } from '../../../gen/ui/ui/invest/InvestOccupyUI';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import type { InvestPointRef } from '../../../model/invest/InvestTables';
import { InvestUtils } from '../../../model/invest/InvestUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { leaveIfTaken } from './leaveIfTaken';
import { SendTeamDialog } from './SendTeamDialog';

/**
 * Collects a team and an amount of coins for one location and sends both to the server. The
 * location comes in as the screen's argument, and a team chosen in the list arrives as a
 * notification. While the player decides, changes to locations are watched in case this one gets
 * taken.
 */
declare global {
  interface ScreenArgs {
    InvestOccupy: InvestPointRef;
  }
}

export class InvestOccupy extends SendTeamDialog<InvestOccupyUI> {
  static override readonly NAME = 'InvestOccupy';
  override readonly layout = InvestOccupyUI;
  override readonly opensAnew = true;
  protected readonly heights = [920, 750] as const;

  private get point() {
    return this.getArgs<'InvestOccupy'>();
  }

  override onInitUI() {
    const { coins, btnOccupy, lblTime } = this.view;
    // Set before the dialog begins, so that changes to the coins made from then on reach the
    // label.
    coins.changed = (count) => {
      // Only full minutes count: at 50 coins a minute, 1020 coins last 20 minutes. A cost of 0 is
      // raised to 1 to avoid a division by zero.
      const minutes = Math.floor(count / Math.max(1, InvestUtils.investCostCoin(this.point.refId)));
      lblTime.text = TimerUtils.leftTime(minutes * Minute);
    };
    btnOccupy.on(NodeEvent.Tap, this, this.occupy);
    this.begin(this.point);
  }

  private async occupy() {
    const team = this.wholeTeam();
    if (!team) return;
    // The dialog closes only after the server has answered, and a failed request leaves it open.
    await InvestProxy.re.sendInvestOccupy(this.point.refId, team.id, this.view.coins.coins);
    this.destroy();
  }

  protected override readonly reactions: Reactions = {
    [NotifyName.InvestSelectTeam]: (team) => this.take(team, this.point),
    [CmdCode.InvestPointBc]: (changed) => {
      if (changed.some(({ refId }) => refId === this.point.refId)) leaveIfTaken(this, this.point.refId);
    },
  };
}
