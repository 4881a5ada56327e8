/** List entry for a theme of the suit show (服饰展), with a suit that matches the theme. */
import { ClothingSuitShowPicItemUI } from '../../../../gen/ui/ui/suitShow/item/ClothingSuitShowPicItemUI';
import { DressProxy } from '../../../../model/dress/DressProxy';
import type { ClothingSuitShowRef } from '../../../../model/suitShow/ClothingSuitShowRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

export class ClothingSuitShowPicItem extends ClothingSuitShowPicItemUI {
  override $varName = 'ClothingSuitShowPicItem';

  setData({ name, suitTypeRefId }: ClothingSuitShowRef) {
    const [suit] = DressProxy.re.getSuitTypeRefs(suitTypeRefId);
    this.lbName.text = name;
    this.imgIcon.skin = suit ? PathUtil.getDressSuitIconPathByRef(suit) : '';
  }

  select(selected: boolean) {
    this.imgBg.skin = `ui/common/row${selected ? '_on' : ''}.png`;
  }
}
