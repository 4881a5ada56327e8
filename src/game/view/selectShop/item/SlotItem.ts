/** Slot for an item that the player chooses for a custom pack. Empty until the player has chosen one. */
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
