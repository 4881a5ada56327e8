/** Dialog where the player chooses a talent (staff member) to drive a vehicle. It lists all talents. */
import { eFnId } from '../../../core/defs/eFnId';
import { type Callback, runCallback } from '../../../engine';
import { VehicleSelectTalentViewUI } from '../../../gen/ui/ui/vehicle/VehicleSelectTalentViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { VehicleSelectTalentListItem } from './item/VehicleSelectTalentListItem';

/**
 * Builds one array of talents when the UI is set up, and lets the cells of the list index into it.
 * A tap on a cell's button ends in `choose`, which closes the dialog and hands the talent's id to
 * the opener's callback.
 */
declare global {
  interface ScreenArgs {
    VehicleSelectTalentView: readonly [chosen: Callback | null];
  }
}

export class VehicleSelectTalentView extends BaseMediator<VehicleSelectTalentViewUI> {
  static override readonly NAME = 'VehicleSelectTalentView';
  static override readonly fnId = eFnId.vehicle;
  override readonly layout = VehicleSelectTalentViewUI;

  override onInitUI() {
    const { list } = this.view;
    const { re } = TalentProxy;
    const talents = [...re.getTypeTalentInfoVOs(true), ...re.getTypeTalentInfoVOs(false)];
    list.itemRender = VehicleSelectTalentListItem;
    list.renderHandler = (cell: VehicleSelectTalentListItem, index: number) => {
      cell.setData(talents[index]);
      // Assigning the handler replaces the one from an earlier render, so a cell that is drawn
      // again for another index reports the talent it shows now.
      cell.btnEquip.clickHandler = () => this.choose(talents[index].talentRefId);
    };
    list.array = talents;
  }

  private choose(talentRefId: number) {
    // The callback is read before `destroy`, so it does not matter what happens to the arguments
    // when the dialog closes.
    const [chosen] = this.getArgs<'VehicleSelectTalentView'>();
    this.destroy();
    runCallback(chosen, talentRefId);
  }
}
