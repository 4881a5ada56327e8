/** Dialog that shows whether a talent (staff member) was able to help somebody on the silk road, and the reward. */
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import type { CmdItemVO } from '../../../gen/proto/item_pb';
import { LeafEventResultDialogUI } from '../../../gen/ui/ui/leafEvent/LeafEventResultDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { ItemVO } from '../../../model/item/ItemVO';
import { SilkRoadRefMgr, type SilkRoadWeightRef } from '../../../model/silkRoad/SilkRoadRefMgr';
import { showErrand } from '../leafEvent/showErrand';

/**
 * Shows how the help event ended, using the event row, the success flag and the reward passed in
 * as arguments. `onInitUI` picks the matching text, lets `showErrand` fill the view, and keeps the
 * returned items. `onClose` uses those items for the flying item effect, so the effect belongs to
 * closing the dialog, not to opening it.
 */
declare global {
  interface ScreenArgs {
    ResultDialog: readonly [event: SilkRoadWeightRef, success: boolean, reward: readonly CmdItemVO[]];
  }
}

export class ResultDialog extends BaseMediator<LeafEventResultDialogUI> {
  static override readonly NAME = 'ResultDialog';
  static override readonly fnId = eFnId.industry;
  override readonly layout = LeafEventResultDialogUI;
  override readonly linesUp = true;

  /**
   * Stays empty until `onInitUI` has run, so `onClose` has a valid list even then.
   */
  private rewards: ItemVO[] = [];

  override onInitUI() {
    const [{ type, result1, result2 }, success, reward] = this.getArgs<'ResultDialog'>();
    this.view.lbTitle.text = SilkRoadRefMgr.it.getTypeRef(type)?.name ?? '';
    // The row carries both endings: `result1` for success and `result2` for failure.
    this.rewards = showErrand(this.view, success ? result1 : result2, success, reward);
  }

  override onClose() {
    GameUtil.showItemCountFlyEffectByItemVO(this.rewards);
    super.onClose();
  }
}
