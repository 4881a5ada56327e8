/** Tab that filters the list of talents by the shop for which they are best suited. */
import { BuildingTypeItemUI } from '../../../../gen/ui/ui/building/item/BuildingTypeItemUI';

export interface ShopFilter {
  /** Id of the shop, 0 to list all talents. */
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
