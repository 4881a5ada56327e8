/** Tab for one garment type in the wardrobe and the clothes shops, or for all types if the ID is 0. */
import { ClothingTypeRefMgr } from '../../../../core/config/ClothingTypeRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { DressSubTypeTabItemUI } from '../../../../gen/ui/ui/dress/item/DressSubTypeTabItemUI';

export class DressSubTypeTabItem extends DressSubTypeTabItemUI {
  override $varName = 'DressSubTypeTabItem';

  setData(typeId: number) {
    this.btnTab.label = ClothingTypeRefMgr.it.getClothingTypeRefById(typeId)?.name ?? Lang.p585;
  }

  select(selected: boolean) {
    this.btnTab.selected = selected;
  }
}
