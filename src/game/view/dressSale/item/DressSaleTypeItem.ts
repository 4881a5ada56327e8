/** A style of the garment that she looks at. */
import { DressSaleTypeItemUI } from '../../../../gen/ui/ui/dressSale/item/DressSaleTypeItemUI';

export class DressSaleTypeItem extends DressSaleTypeItemUI {
  override $varName = 'DressSaleTypeItem';

  /** None for a place that stays free. */
  update(rated?: string) {
    this.visible = !!rated;
    if (rated) this.uiStyle.setData(rated);
  }
}
