/** List entry for a talent (staff member) who can get a pet, with the pet that the talent has now. */
import { ItemColor } from '../../../../core/defs/Colors';
import { MathUtil } from '../../../../core/util/MathUtil';
import { SelectTalentItemUI } from '../../../../gen/ui/ui/pet/item/SelectTalentItemUI';
import { ItemVO } from '../../../../model/item/ItemVO';
import { PetProxy } from '../../../../model/pet/PetProxy';
import { PetUtil } from '../../../../model/pet/PetUtil';
import type { TalentInfoVO } from '../../../../model/talent/TalentInfoVO';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/**
 * Fills the talent's part of the entry from the `TalentInfoVO` alone, then asks `PetProxy` for the
 * pet that belongs to this talent and fills the rest from it.
 */
export class SelectTalentItem extends SelectTalentItemUI {
  override $varName = 'SelectTalentItem';

  setData({ talentRefId, ref, order, power }: TalentInfoVO) {
    this.imgQuality.skin = PathUtil.getItemQualityBg(order);
    this.imgHead.skin = PathUtil.getPaintingHeadBg(ref);
    this.lblOwner.text = ref.name;
    this.lblOwner.color = ItemColor[order];
    this.lblOwnerPower.text = MathUtil.brief(power);
    const pet = PetProxy.re.getPetInfoByTalentId(talentRefId);
    // Both boxes are set on each call, so an entry reused for a talent with a pet shows them
    // again.
    this.boxName.visible = this.boxPower.visible = !!pet;
    if (!pet) return;
    const item = new ItemVO(pet.itemRefId);
    this.lblName.text = item.itemName;
    this.lblName.color = item.orderColor;
    this.lblLv.text = `Lv.${pet.level}`;
    // The pet's power is calculated here, while the talent's power above comes ready in the data.
    this.lblPower.text = MathUtil.brief(PetUtil.getPetPower(pet.itemRefId, pet));
  }
}
