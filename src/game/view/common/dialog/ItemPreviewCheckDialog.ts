/** A preview that dims what the player does not own yet. */

import type { ItemVO } from '../../../../model/item/ItemVO';
import { ItemPreviewDialog, type Preview } from './ItemPreviewDialog';
import type { CellName } from './itemCells';

export class ItemPreviewCheckDialog extends ItemPreviewDialog {
  static override readonly NAME: string = 'ItemPreviewCheckDialog';
  protected override cellName: CellName = 'CommonRewardItemBox';

  protected override preview(): Preview {
    const [items] = this.getArgs<[ItemVO[]]>();
    return { items };
  }
}
