/** List entry on the screen where the player takes clothes apart. A tap lists one kind of clothes, or all. */
import type { ClothingParentTypeRef } from '../../../../core/config/ClothingParentTypeRefMgr';
import { DressShopClothTypeItemUI } from '../../../../gen/ui/ui/dress/item/DressShopClothTypeItemUI';

export class DressShopClothTypeItem extends DressShopClothTypeItemUI {
  override $varName = 'DressShopClothTypeItem';
  /** ID of the tab, or 0 for all tabs. */
  typeId = 0;

  setData(row: ClothingParentTypeRef | null) {
    this.typeId = row?.refId ?? 0;
  }

  select(selected: boolean) {
    this.imgType.skin = `ui/dress/dress_icon_0${this.typeId}${selected ? '_1' : ''}.png`;
    this.imgSelect.skin = `ui/common/com_btn_begonia_0${selected ? 2 : 1}.png`;
  }
}
