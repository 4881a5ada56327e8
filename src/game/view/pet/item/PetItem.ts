/** Card for one of the player's pets, in the list of all pets. */
import { ItemColor } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { RPMgr } from '../../../../framework/RPMgr';
import type { CmdPetInfoVO } from '../../../../gen/proto/pet_pb';
import { PetBagItemUI } from '../../../../gen/ui/ui/pet/item/PetBagItemUI';
import { PetLevelRefMgr } from '../../../../model/pet/config/PetLevelRefMgr';
import { PetRefMgr } from '../../../../model/pet/config/PetRefMgr';
import { PetProxy } from '../../../../model/pet/PetProxy';
import { PetUtil } from '../../../../model/pet/PetUtil';
import { VehicleUtil } from '../../../../model/vehicle/VehicleUtil';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { showPetStars } from './petStars';

/**
 * Combines the pet's own data with the fixed row of its kind and the name of its owner. `setData`
 * stops before it changes anything if the kind has no row; otherwise it fills the card and finally
 * binds the badge to this pet.
 */
const STAR = 26;

export class PetItem extends PetBagItemUI {
  override $varName = 'PetItem';

  setData(pet: CmdPetInfoVO) {
    const { uniqueId, itemRefId, level, breakLevel, talentRefId } = pet;
    const row = PetRefMgr.it.getPetRefById(itemRefId);
    if (!row) return;
    const owner = VehicleUtil.getOwnerName(talentRefId);
    // The image number falls as `order` rises: order 1 gives 21, and order 5 gives 17.
    this.imgBG.skin = `ui/vehicle/chm_img_${22 - row.order}.png`;
    this.imgPet.skin = PathUtil.getPetPath(itemRefId);
    this.imgPet.hideOld();
    this.lbName.text = row.name;
    this.lbName.color = ItemColor[row.order];
    this.lbLv.text = StringUtil.format(Lang.Lang.lb33, level, PetLevelRefMgr.it.getPetMaxLevel(itemRefId));
    // An empty owner name has two effects: `imgOrder` is hidden, and the text below falls back to
    // `lb35`.
    this.imgOrder.visible = !!owner;
    this.txtOwner.text = StringUtil.format(Lang.Lang.lb34, owner || Lang.Lang.lb35);
    this.txtScore.text = MathUtil.brief(PetUtil.getPetPower(itemRefId, pet));
    showPetStars(this.starBox, breakLevel, STAR);
    // The path depends on `uniqueId`, so a card that shows another pet needs a new binding.
    RPMgr.rebind(this, PetProxy.re.getRPPathLotteryBagItem(uniqueId));
  }
}
