/** A tab that picks the talents who do best in one shop. */
import { BuildingTypeItemUI } from '../../../../gen/ui/ui/building/item/BuildingTypeItemUI';

export interface ShopFilter {
  /** 0 for all. */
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
