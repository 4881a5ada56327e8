/** A suit at one of its stages. */
import { ClothingSuitRefMgr } from '../../../../core/config/ClothingSuitRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { DressSuitItemUI } from '../../../../gen/ui/ui/dress/item/DressSuitItemUI';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

export class DressSuitItem extends DressSuitItemUI {
  override $varName = 'DressSuitItem';

  update(suitId: number, stage: number) {
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitId);
    this.imgIcon.skin = suit ? PathUtil.getDressSuitIconPathByRef(suit) : '';
    this.lbStage.text = `${stage}${Lang.p908}`;
  }
}
