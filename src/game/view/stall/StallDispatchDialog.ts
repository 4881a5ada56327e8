/** Dialog where the player chooses six talents (staff members) as the team for a stall (摆摊), where they earn coins. */
import { StallDispatchDialogUI } from '../../../gen/ui/ui/stall/StallDispatchDialogUI';
import { StallProxy } from '../../../model/stall/StallProxy';
import { stallTeam } from '../../../model/stall/stallTeam';
import type { TalentInfoVO } from '../../../model/talent/TalentInfoVO';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { type TeamPickerArgs, TeamPickerDialog } from '../common/team/TeamPickerDialog';
import { SuperFactoryDispatchItem } from '../superFactory/view/item/SuperFactoryDispatchItem';

declare global {
  interface ScreenArgs {
    StallDispatchDialog: TeamPickerArgs;
  }
}

const OUT = '摆摊中';

export class StallDispatchDialog extends TeamPickerDialog<StallDispatchDialogUI, SuperFactoryDispatchItem> {
  static override readonly NAME = 'StallDispatchDialog';
  override readonly layout = StallDispatchDialogUI;
  protected readonly rules = stallTeam;
  protected readonly row = SuperFactoryDispatchItem;
  private readonly busy = StallProxy.re.getDispatchTalentRefId();

  /** Returns all talents, the strongest first. Those who are already at a stall come last. */
  protected candidates() {
    const isOut = ({ talentRefId }: TalentInfoVO) => Number(this.busy.includes(talentRefId));
    return [...TalentProxy.re.talentInfoVOs].sort((a, b) => isOut(a) - isOut(b) || b.power - a.power);
  }

  protected drawRow(row: SuperFactoryDispatchItem, { talentRefId }: TalentInfoVO) {
    row.setData(talentRefId, this.team, this.busy);
    row.lbBusy.text = OUT;
  }

  protected refusal(talentRefId: number) {
    return this.busy.includes(talentRefId) ? '这位门客正在别处摆摊' : undefined;
  }
}
