/** Tab page of the sky gift, a timed activity, with rewards for a certain number of prize draws. */
import { eSkyGiftType } from '../../../core/defs/eSkyGiftType';
import type { List } from '../../../engine';
import { SkyGiftConsumptionMainViewUI } from '../../../gen/ui/ui/skyGift/SkyGiftConsumptionMainViewUI';
import type { SkyGiftTaskRef } from '../../../model/skyGift/skyGiftTables';
import { SkyGiftConsumptionItem } from './item/SkyGiftConsumptionItem';
import { SkyGiftBaseTotalMainView } from './SkyGiftBaseTotalMainView';

/**
 * Lists one row for each task the base class hands to `fill`, using a cell that also gets the
 * activity id so that it can look up the player's own progress. `type` tells the base class which
 * kind of page this is.
 */
export class SkyGiftConsumptionMainView extends SkyGiftBaseTotalMainView<SkyGiftConsumptionMainViewUI> {
  static override readonly NAME: string = 'SkyGiftConsumptionMainView';
  override readonly layout = SkyGiftConsumptionMainViewUI;
  protected override readonly type = eSkyGiftType.SkyGiftType1;

  protected override fill(list: List, rows: readonly SkyGiftTaskRef[]) {
    list.itemRender = SkyGiftConsumptionItem;
    list.renderHandler = (cell: SkyGiftConsumptionItem, index: number) =>
      cell.setConsumptionData(rows[index], this.activityId);
    // The list gets a copy because `rows` is readonly here. The copy keeps the same order, so the
    // index given to `renderHandler` also fits `rows`.
    list.array = [...rows];
  }
}
