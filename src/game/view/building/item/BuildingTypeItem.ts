/** Tab that filters a list of talents (staff members): it shows those who are best suited for one shop. */
import { BuildingTypeItemUI } from '../../../../gen/ui/ui/building/item/BuildingTypeItemUI';

export interface ShopFilter {
  /** Id of the shop for which the list shows talents, or 0 to show all talents. */
  refId: number;
  name: string;
}

export class BuildingTypeItem extends BuildingTypeItemUI {
  setData({ name }: ShopFilter) {
    this.btnTab.label = name;
  }

  select(flag: boolean) {
    this.btnTab.selected = flag;
  }
}
