/** A place of a pack: what she has chosen for it, or a sign that something is missing. */
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { Choice } from '../../../../model/selectShop/selectShopTables';
import { ItemBox } from '../../item/item/ItemBox';

export class SlotItem extends ItemBox {
  override $varName = 'SlotItem';
  override showTipsEnable = false;

  setChoice(choice: Choice) {
    this.setData(choice ? ItemUtils.design2itemList(choice.item)[0] : null);
  }
}
