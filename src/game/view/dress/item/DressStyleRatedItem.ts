/** List entry for one style of a garment, such as elegant. It shows how well the garment scores in this style. */
import { ClothingStyleRefMgr } from '../../../../core/config/ClothingStyleRefMgr';
import { DressStyleRatedItemUI } from '../../../../gen/ui/ui/dress/item/DressStyleRatedItemUI';
import { DressUtil } from '../../../../model/dress/DressUtil';
import type { DressStyleItem } from './DressStyleItem';

export class DressStyleRatedItem extends DressStyleRatedItemUI {
  override $varName = 'DressStyleRatedItem';

  /** `rated` has the format "style_value_mainStyles", such as "3_120_3,5". */
  setData(rated: string) {
    const [styleId, value] = rated.split('_').map(Number);
    const style = ClothingStyleRefMgr.it.getClothingStyleRefById(styleId);
    if (style) (this.boxStyle as DressStyleItem).setData(style);
    this.lbGrade.text = DressUtil.getClothesEvaluationRef(value)?.evaluation ?? '';
    this.lbValue.text = String(value);
    this.select(false);
  }

  /** Highlights the style if `selected` is true. Callers select the garment's best styles. */
  select(selected: boolean) {
    this.imgBg.skin = `ui/common/row${selected ? '_on' : ''}.png`;
  }
}
