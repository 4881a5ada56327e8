/** Tab for one suit in the clothing sale, which sells the suit's garments one by one. */
import { DressSaleTabItemUI } from '../../../../gen/ui/ui/dressSale/item/DressSaleTabItemUI';
import type { GarmentTabRef } from '../../../../model/dressSale/garmentSaleTables';

export class DressSaleTabItem extends DressSaleTabItemUI {
  override $varName = 'DressSaleTabItem';

  setData({ name }: GarmentTabRef) {
    this.btnTab.label = name;
  }

  update(selected: boolean) {
    this.btnTab.selected = selected;
  }
}
