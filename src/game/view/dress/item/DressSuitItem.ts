/** Icon of a suit. The tab page for upgrades shows two of them: before and after the upgrade. */
import { ClothingSuitRefMgr } from '../../../../core/config/ClothingSuitRefMgr';
import { DressSuitItemUI } from '../../../../gen/ui/ui/dress/item/DressSuitItemUI';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

export class DressSuitItem extends DressSuitItemUI {
  override $varName = 'DressSuitItem';

  update(suitId: number, _stage: number) {
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitId);
    this.imgIcon.skin = suit ? PathUtil.getDressSuitIconPathByRef(suit) : '';
  }
}
