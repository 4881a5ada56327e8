/** Tab of the wardrobe and the clothes shops, with an icon for one kind of clothes. */
import type { ClothingParentTypeRef } from '../../../../core/config/ClothingParentTypeRefMgr';
import type { Image } from '../../../../engine';
import { DressTypeTabItemUI } from '../../../../gen/ui/ui/dress/item/DressTypeTabItemUI';

export class DressTypeTabItem extends DressTypeTabItemUI {
  override $varName = 'DressTypeTabItem';
  private typeId = 0;

  setData({ refId }: ClothingParentTypeRef) {
    this.typeId = refId;
  }

  select(selected: boolean) {
    const picture = (name: string) => this.getChildByName<Image>(name) as Image;
    picture('imgSelect').skin = selected ? 'ui/dress/dress_btn_01.png' : '';
    picture('img').skin = `ui/dress/dress_icon_0${this.typeId}_${selected ? 'sel' : 'nor'}.png`;
  }
}
