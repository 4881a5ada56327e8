/**
 * Fills the upper part of screens about one pet: its picture, name, quality, stars and injection level. Injections (附灵)
 * strengthen the pet.
 */
import { ItemColor } from '../../../core/defs/Colors';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import type { PetPreviewViewUI } from '../../../gen/ui/ui/pet/PetPreviewViewUI';
import type { PetRef } from '../../../model/pet/config/PetRefMgr';
import { PetUtil } from '../../../model/pet/PetUtil';
import type { Pet } from '../../../model/pet/petPower';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { showPetStarRow } from './item/petStars';

/**
 * Fills the header from the fixed data of a kind of pet, plus the player's own pet if there is
 * one. Name, colour, picture and quality label come from the `PetRef`; injection level and stars
 * come from `pet`.
 */
type Header = Pick<PetPreviewViewUI, 'item' | 'boxPet' | 'txtName' | 'imgOrder' | 'txtInject' | 'listStar' | 'imgBg'>;

const BACKGROUND = 'single/bg/chm_bg_01.jpg';

export function showPetHeader(view: Header, { refId, name, order }: PetRef, pet?: Pet | null) {
  view.imgBg.skin = BACKGROUND;
  view.item.dataSource = eItem.DIAMONDS;
  PetUtil.putPetIntoContainer(refId, view.boxPet);
  view.txtName.text = name;
  view.txtName.color = ItemColor[order];
  view.imgOrder.skin = PathUtil.qualityLabelImg(order);
  // If `pet` is missing or has no injection data, the level shown is 0.
  view.txtInject.text = (pet?.injectionInfo?.level ?? 0) + Lang.p908;
  // Without a pet this passes 0, which draws the row of five grey stars.
  showPetStarRow(view.listStar, pet?.breakLevel ?? 0);
}
