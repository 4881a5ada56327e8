/** A tab within a kind of clothes: one type, or all of them for 0. */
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
