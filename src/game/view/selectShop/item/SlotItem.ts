/** Slot of a custom pack. Shows the item that the player has chosen for it, if any. */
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
