/**
 * Dialog that shows which rewards the player can get. Items with `isMask` are dimmed: the player doesn't own them yet.
 */
import type { CellClass } from '../../../../core/util/listBinding';
import type { Reward } from '../../../../mg/view/tips/rewards';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { CommonRewardItemBox } from '../../item/item/CommonRewardItemBox';
import { ItemPreviewDialog, type Preview } from './ItemPreviewDialog';

declare global {
  interface ScreenArgs {
    ItemPreviewCheckDialog: readonly [items: readonly Reward[]];
  }
}

export class ItemPreviewCheckDialog extends ItemPreviewDialog {
  static override readonly NAME: string = 'ItemPreviewCheckDialog';
  protected override readonly cellClass: CellClass<ItemVO> = CommonRewardItemBox;

  protected override preview(): Preview {
    const [items] = this.getArgs<[ItemVO[]]>();
    return { items };
  }
}
