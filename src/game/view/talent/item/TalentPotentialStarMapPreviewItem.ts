/**
 * List entry for a star map: how much the stars on this map and on all maps before it raise the attributes of a talent
 * (staff member).
 */
import { eAttributeType } from '../../../../core/defs/eAttributeType';
import { ITEM_QUALITY } from '../../../../core/defs/ITEM_QUALITY';
import { GameUtil } from '../../../../core/util/GameUtil';
import { TalentPotentialStarMapPreviewItemUI } from '../../../../gen/ui/ui/talent/item/TalentPotentialStarMapPreviewItemUI';
import { TalentProficiencyRefMgr } from '../../../../model/talent/config/TalentProficiencyRefMgr';
import { TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';
import type { TalentStarMapRef } from '../../../../model/talent/config/TalentStarMapRefMgr';
import { FightAttributionVO } from '../../../../model/talent/FightAttributionVO';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { TalentPotentialPreviewItem } from './TalentPotentialPreviewItem';

/**
 * Sums the effects of all stars from the first map up to the given one and lists the totals by
 * attribute. The talent itself only decides which of the two descriptions appears below the list;
 * the totals don't depend on it.
 */
export class TalentPotentialStarMapPreviewItem extends TalentPotentialStarMapPreviewItemUI {
  setData({ refId, previewName, desc, desc2 }: TalentStarMapRef, talentRefId: number) {
    const { lbTitle, imgTitle, listEffect, lbTip } = this;
    lbTitle.text = previewName;
    imgTitle.skin = PathUtil.getPotentialStarMapNameBg(refId);
    // Relies on map ids that count up from 1: a `refId` of 3 collects the rows of maps 1, 2 and 3.
    // A map without rows adds nothing.
    const rows = Array.from(
      { length: refId },
      (_, index) => TalentProficiencyRefMgr.it.getTalentProficiencyRefByMapId(index + 1) ?? [],
    ).flat();
    const values = FightAttributionVO.sum(rows.map(({ effect }) => FightAttributionVO.parseByArr(effect)));
    // `operate` is left out of the list, although the stars' effects may contain it.
    const entries = values.attrs.filter(({ attrRefId }) => attrRefId !== eAttributeType.operate);
    GameUtil.setList(listEffect, entries, TalentPotentialPreviewItem);
    // A talent without a configuration row counts as order 0.
    const isHigh = (TalentRefMgr.it.getTalentRefById(talentRefId)?.order ?? 0) >= ITEM_QUALITY.RED;
    lbTip.text = isHigh ? desc2 : desc;
  }
}
