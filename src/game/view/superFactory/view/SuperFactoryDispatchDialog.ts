/** Dialog where the player chooses five talents (staff members) to work in a factory. */
import { eFnId } from '../../../../core/defs/eFnId';
import { Lang } from '../../../../core/text/Lang';
import { SuperFactoryDispatchDialogUI } from '../../../../gen/ui/ui/superFactory/SuperFactoryDispatchDialogUI';
import { productionTeam, SuperFactoryUtil } from '../../../../model/superFactory/SuperFactoryUtil';
import type { TalentInfoVO } from '../../../../model/talent/TalentInfoVO';
import { type TeamPickerArgs, TeamPickerDialog } from '../../common/team/TeamPickerDialog';
import { SuperFactoryDispatchItem } from './item/SuperFactoryDispatchItem';

declare global {
  interface ScreenArgs {
    /**
     * The key has to match NAME below, because the arguments of a screen are looked up by its
     * name, as in getArgs<'SuperFactoryAlertDialog'>().
     */
    SuperFactoryDispatchDialog: TeamPickerArgs;
  }
}

export class SuperFactoryDispatchDialog extends TeamPickerDialog<
  SuperFactoryDispatchDialogUI,
  SuperFactoryDispatchItem
> {
  static override readonly NAME = 'SuperFactoryDispatchDialog';
  static override readonly fnId = eFnId.supper;
  override readonly layout = SuperFactoryDispatchDialogUI;
  /**
   * The badge code passes the same productionTeam to canFill(), so a change to these rules also
   * changes when an idle factory shows its red dot.
   */
  protected readonly rules = productionTeam;
  protected readonly row = SuperFactoryDispatchItem;
  /**
   * Filled once, when the dialog object is constructed. Sorting, row drawing and refusal() all use
   * this one list, so they agree on who is working.
   */
  private readonly busy = SuperFactoryUtil.getDispatchTalentRefId();

  /** Lists free talents before those who work in a factory already, and strong talents before weak ones. */
  protected candidates() {
    const isOut = ({ talentRefId }: TalentInfoVO) => Number(this.busy.includes(talentRefId));
    // A difference of 0 is falsy, so power decides only between two talents of the same group.
    // Free 300, busy 900 and free 500 end up as 500, 300, 900.
    return SuperFactoryUtil.grownTalents().sort((a, b) => isOut(a) - isOut(b) || b.power - a.power);
  }

  protected drawRow(row: SuperFactoryDispatchItem, { talentRefId }: TalentInfoVO) {
    row.setData(talentRefId, this.team, this.busy);
  }

  protected refusal(talentRefId: number) {
    return this.busy.includes(talentRefId) ? Lang.w265 : undefined;
  }
}
