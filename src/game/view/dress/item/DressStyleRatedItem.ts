/** A style that a garment has, with its grade and value. */
import { ClothingStyleRefMgr } from '../../../../core/config/ClothingStyleRefMgr';
import { DressStyleRatedItemUI } from '../../../../gen/ui/ui/dress/item/DressStyleRatedItemUI';
import { DressUtil } from '../../../../model/dress/DressUtil';
import type { DressStyleItem } from './DressStyleItem';

export class DressStyleRatedItem extends DressStyleRatedItemUI {
  override $varName = 'DressStyleRatedItem';

  /** "style_value_mainStyles". */
  setData(rated: string) {
    const [styleId, value] = rated.split('_').map(Number);
    const style = ClothingStyleRefMgr.it.getClothingStyleRefById(styleId);
    if (style) (this.boxStyle as DressStyleItem).setData(style);
    this.lbGrade.text = DressUtil.getClothesEvaluationRef(value)?.evaluation ?? '';
    this.lbValue.text = String(value);
    this.select(false);
  }

  /** One that stands out. */
  select(selected: boolean) {
    this.imgBg.skin = `ui/common/row${selected ? '_on' : ''}.png`;
  }
}
