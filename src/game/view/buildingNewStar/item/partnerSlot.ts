/** Fills and empties slots for partners: talents (staff members) who raise the player's score in theatre auditions. */
import { ItemRefMgr } from '../../../../core/config/ItemRefMgr';
import type { Image, Label } from '../../../../engine';
import { TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

interface Slot {
  imgQuality: Image;
  imgHead: Image;
  lbName: Label;
  lbBonus: Label;
}

const EMPTY = '#aa997b';
/** Opacity of the portrait in an empty slot. */
const NOBODY = 0.3;

export function fillSlot(slot: Slot, talentRefId: number, color: string, bonus: number) {
  const row = TalentRefMgr.it.getTalentRefById(talentRefId);
  slot.imgQuality.skin = PathUtil.getItemQualityBg(ItemRefMgr.it.getItemRef(talentRefId)?.order ?? 1);
  slot.imgHead.skin = PathUtil.getPaintingHeadBg(row);
  slot.imgHead.alpha = 1;
  slot.lbName.text = row?.name ?? '';
  slot.lbName.color = color;
  slot.lbBonus.text = `+${bonus}%`;
}

export function emptySlot(slot: Slot, text: string) {
  slot.imgQuality.skin = 'ui/common/pj/wupin/djk_1.png';
  slot.imgHead.skin = 'ui/personnel/head/2_head.png';
  slot.imgHead.alpha = NOBODY;
  slot.lbName.text = text;
  slot.lbName.color = EMPTY;
  slot.lbBonus.text = '';
}
