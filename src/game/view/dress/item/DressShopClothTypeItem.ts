/** A kind of clothes to take apart, or all of them. */
import type { ClothingParentTypeRef } from '../../../../core/config/ClothingParentTypeRefMgr';
import { DressShopClothTypeItemUI } from '../../../../gen/ui/ui/dress/item/DressShopClothTypeItemUI';

export class DressShopClothTypeItem extends DressShopClothTypeItemUI {
  override $varName = 'DressShopClothTypeItem';
  /** 0 stands for all. */
  typeId = 0;

  setData(row: ClothingParentTypeRef | null) {
    this.typeId = row?.refId ?? 0;
  }

  select(selected: boolean) {
    this.imgType.skin = `ui/dress/dress_icon_0${this.typeId}${selected ? '_1' : ''}.png`;
    this.imgSelect.skin = `ui/common/com_btn_begonia_0${selected ? 2 : 1}.png`;
  }
}
