/**
 * Cell for an item that the player can choose for a custom pack. Marks chosen items, and clothes that the player owns.
 */
import { ChoiceItemUI } from '../../../../gen/ui/ui/selectShop/item/ChoiceItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { SelectShopItemRef } from '../../../../model/selectShop/selectShopTables';
import { CmdItemType } from '../../../../runtime/net/protocol/enums';

export class ChoiceItem extends ChoiceItemUI {
  override $varName = 'ChoiceItem';

  setData({ item }: SelectShopItemRef) {
    const [goods] = ItemUtils.design2itemList(item);
    this.cell.showTipsEnable = false;
    this.cell.setData(goods);
    this.boxOwned.visible = goods?.getItemConfig()?.type === CmdItemType.clothing && goods.getBagCount() > 0;
  }

  select(selected: boolean) {
    this.imgChosen.visible = this.checkChosen.visible = selected;
  }
}
