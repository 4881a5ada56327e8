/** Dialog where the player chooses how many copies of an item to take apart, and sees what they get for them. */
import { ItemProxy } from '../../../model/item/ItemProxy';
import type { ItemVO } from '../../../model/item/ItemVO';
import { ItemUseDialog } from './ItemUseDialog';

declare global {
  interface ScreenArgs {
    ItemCloseBranchDialog: [item: ItemVO, unused: number];
  }
}

export class ItemCloseBranchDialog extends ItemUseDialog {
  static override readonly NAME = 'ItemCloseBranchDialog';

  protected override get texts() {
    return ['选择分解数量', '分解数量', '分 解'];
  }

  protected override get givesGoods() {
    return true;
  }

  protected override send(itemRefId: number, count: number) {
    return ItemProxy.re.sendItemSplit([{ refId: itemRefId, count }]);
  }
}
