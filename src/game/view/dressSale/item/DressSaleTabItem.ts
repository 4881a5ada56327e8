/** A tab of the garment sale. */
import { DressSaleTabItemUI } from '../../../../gen/ui/ui/dressSale/item/DressSaleTabItemUI';
import type { GarmentTabRef } from '../../../../model/dressSale/garmentSaleTables';

export class DressSaleTabItem extends DressSaleTabItemUI {
  override $varName = 'DressSaleTabItem';

  setData({ name }: GarmentTabRef) {
    this.lbName.text = name;
  }

  update(selected: boolean) {
    this.imgBg.skin = selected ? 'ui/common/row_on.png' : 'ui/common/row.png';
  }
}
