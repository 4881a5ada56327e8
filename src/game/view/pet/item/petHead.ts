/** Fills the short description of a pet in lists and dialogs: picture, name, level, power and attributes. */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { MathUtil } from '../../../../core/util/MathUtil';
import type { CmdPetInfoVO } from '../../../../gen/proto/pet_pb';
import type { PetHeadUI } from '../../../../gen/ui/ui/pet/item/PetHeadUI';
import { ItemVO } from '../../../../model/item/ItemVO';
import { PetRefMgr } from '../../../../model/pet/config/PetRefMgr';
import { PetUtil } from '../../../../model/pet/PetUtil';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { PetListAttrItem } from './PetListAttrItem';

/** Labels, images and the list that `showPetHead` fills. Each view with the layout `ui/pet/item/PetHead` has them. */
type Head = Pick<
  PetHeadUI,
  'imgQuality' | 'imgItem' | 'lbName' | 'txtLevel' | 'txtInject' | 'txtPower' | 'txtOwner' | 'listAttr'
>;

export function showPetHead(view: Head, pet: CmdPetInfoVO) {
  const { itemRefId, level, injectionInfo } = pet;
  const row = PetRefMgr.it.getPetRefById(itemRefId);
  if (!row) return;
  view.imgQuality.skin = PathUtil.getItemQualityBg(row.order);
  view.imgItem.skin = new ItemVO(itemRefId).getItemIcon();
  view.lbName.text = row.name;
  view.lbName.color = GameUtil.getOrderColor(row.order);
  view.txtLevel.text = `Lv.${level}`;
  view.txtInject.text = `[${injectionInfo?.level ?? 0}${Lang.p908}]`;
  view.txtPower.text = `${Lang.p411}:${MathUtil.brief(PetUtil.getPetPower(itemRefId, pet))}`;
  view.txtOwner.text = '';
  const entries = PetUtil.filterAttrMax(PetUtil.getPetAttribution(itemRefId, pet).getNotEmptyAttributions());
  GameUtil.setList(
    view.listAttr,
    entries.map((entry) => [entry, false] as const),
    PetListAttrItem,
  );
}
