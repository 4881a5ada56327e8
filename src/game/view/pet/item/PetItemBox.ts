/** A pet in a small cell, with its level, stage and stars. */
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

  /** Shows a stack of a pet's fragments instead. */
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
