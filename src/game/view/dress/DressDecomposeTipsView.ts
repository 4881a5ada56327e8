/** Dialog that lists the materials that players can get by taking clothes apart. */
import { GameUtil } from '../../../core/util/GameUtil';
import { DressDecomposeTipsViewUI } from '../../../gen/ui/ui/dress/DressDecomposeTipsViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ItemVO } from '../../../model/item/ItemVO';
import { listGoods } from '../item/item/listGoods';

/**
 * Turns the item IDs of one game constant into items, and shows them centred in a dialog.
 * `DressDecomposeView` calls the same function for its own row of materials, so both places list
 * the same items. The count is 0 because the list tells which materials exist, not how many the
 * player gets.
 */
export const materials = () =>
  GameUtil.getConstantRefNumbers('Dress_Decompose_Tips_Item').map((refId) => new ItemVO(refId, 0));

export class DressDecomposeTipsView extends BaseMediator<DressDecomposeTipsViewUI> {
  static override readonly NAME = 'DressDecomposeTipsView';
  override readonly layout = DressDecomposeTipsViewUI;

  override onInitUI() {
    // Each call builds new items, so the result is kept for both the list and its centring.
    const items = materials();
    listGoods(this.view.list, items);
    GameUtil.setListItemMiddle(this.view.list, items.length);
  }
}
