/** Small cell for a pet, with its level, stars and injection level. Injections (附灵) strengthen the pet. */
import { Lang } from '../../../../core/text/Lang';
import type { CmdPetInfoVO } from '../../../../gen/proto/pet_pb';
import { PetItemBoxUI } from '../../../../gen/ui/ui/pet/item/PetItemBoxUI';
import { ItemVO } from '../../../../model/item/ItemVO';
import { showPetStars } from './petStars';

const STAR = 20;

export class PetItemBox extends PetItemBoxUI {
  override $varName = 'PetItemBox';

  setData({ itemRefId, level, injectionInfo, breakLevel, talentRefId }: CmdPetInfoVO) {
    this.item.showTipsEnable = false;
    this.item.showOperation = false;
    this.item.setData(new ItemVO(itemRefId));
    this.lbLevel.text = `Lv.${level}`;
    this.txtInject.text = (injectionInfo?.level ?? 0) + Lang.p908;
    this.imgOwned.visible = talentRefId > 0;
    showPetStars(this.star, breakLevel, STAR);
  }

  /** Shows fragments instead of a pet. Players combine fragments into a pet. */
  setFragment(item: ItemVO) {
    this.item.showTipsEnable = this.item.showOperation = true;
    this.item.setData(item);
    this.lbLevel.text = this.txtInject.text = '';
    this.hideOwned();
    showPetStars(this.star, 0);
  }

  hideOwned() {
    this.imgOwned.visible = false;
  }
}
