/** Label with the name of a style, such as "elegant". The clothing sale shows it for the selected garment. */
import { DressSaleTypeItemUI } from '../../../../gen/ui/ui/dressSale/item/DressSaleTypeItemUI';

export class DressSaleTypeItem extends DressSaleTypeItemUI {
  override $varName = 'DressSaleTypeItem';

  /**
   * `rated` is a style with its rating. Hides this control if `rated` is missing, because the garment then has fewer
   * styles than fit on the screen.
   */
  update(rated?: string) {
    this.visible = !!rated;
    if (rated) this.uiStyle.setData(rated);
  }
}
