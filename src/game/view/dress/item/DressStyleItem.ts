/** Small tag with a style of clothes, such as elegant or lively. */
import type { ClothingStyleRef } from '../../../../core/config/ClothingStyleRefMgr';
import { DressStyleItemUI } from '../../../../gen/ui/ui/dress/item/DressStyleItemUI';
import { DressUtil } from '../../../../model/dress/DressUtil';

/**
 * Draws one style from its config row, whose ID picks the picture and the text colour. `setData`
 * clears the selection mark, so callers that want it must call `select` afterwards.
 */
export class DressStyleItem extends DressStyleItemUI {
  override $varName = 'DressStyleItem';

  setData({ refId, name }: ClothingStyleRef) {
    this.select(false);
    this.imgType.skin = DressUtil.getStyleSkin(refId);
    this.txtName.text = name;
    this.txtName.color = DressUtil.getStyleColor(refId);
  }

  select(selected: boolean) {
    this.imgSelect.visible = selected;
  }
}
