/**
 * Dialog that lists all star maps of a talent (staff member). For each map, it shows how much this map and all earlier
 * maps together raise the talent's attributes (潜能).
 */
import { TalentPotentialPreviewDialogUI } from '../../../gen/ui/ui/talent/TalentPotentialPreviewDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { TalentStarMapRefMgr } from '../../../model/talent/config/TalentStarMapRefMgr';
import { TalentPotentialStarMapPreviewItem } from './item/TalentPotentialStarMapPreviewItem';

declare global {
  interface ScreenArgs {
    TalentPotentialPreviewDialog: readonly [talentId: number, from?: string];
  }
}

export class TalentPotentialPreviewDialog extends BaseMediator<TalentPotentialPreviewDialogUI> {
  static override readonly NAME = 'TalentPotentialPreviewDialog';
  override readonly layout = TalentPotentialPreviewDialogUI;

  override onInitUI() {
    const [talentId] = this.getArgs<'TalentPotentialPreviewDialog'>();
    const maps = TalentStarMapRefMgr.it.getAllRefs();
    const { listMap } = this.view;
    listMap.itemRender = TalentPotentialStarMapPreviewItem;
    listMap.renderHandler = (cell: TalentPotentialStarMapPreviewItem, index: number) =>
      cell.setData(maps[index], talentId);
    listMap.array = [...maps];
  }
}
