/** Label for one style of the selected garment in the clothing sale, such as elegant. */
import { DressSaleTypeItemUI } from '../../../../gen/ui/ui/dressSale/item/DressSaleTypeItemUI';

export class DressSaleTypeItem extends DressSaleTypeItemUI {
  override $varName = 'DressSaleTypeItem';

  /** Hides this control if `rated` is missing, because the garment has fewer styles than the screen can show. */
  update(rated?: string) {
    this.visible = !!rated;
    if (rated) this.uiStyle.setData(rated);
  }
}
