/** Card with one prize from recruiting (伙伴招募): a talent (staff member), fragments of a talent, or another item. */
import { Lang } from '../../../../core/text/Lang';
import { TalentRecruitResultItemUI } from '../../../../gen/ui/ui/talent/item/TalentRecruitResultItemUI';
import { ItemVO } from '../../../../model/item/ItemVO';
import { TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';
import { TalentUtil } from '../../../../model/talent/TalentUtil';

export class TalentRecruitResultItem extends TalentRecruitResultItemUI {
  setData(itemId: number, count: number, isNew: boolean) {
    const isTalent = !!TalentRefMgr.it.getTalentRefById(itemId);
    const talentId = isTalent ? itemId : TalentUtil.getFragmentFindTalentRefId(itemId);
    const item = new ItemVO(itemId, count);
    if (talentId) TalentUtil.setDefaultBase(this.viewBase, talentId);
    else TalentUtil.clearBase(this.viewBase);
    this.viewBase.boxStar.visible = false;
    this.viewItem.visible = !talentId;
    if (!talentId) this.viewItem.setData(item);
    this.boxFragment.visible = !isTalent;
    this.lbFragment.text = talentId ? `${Lang.languageTalentRecruit.fragments} x${count}` : item.itemName;
    // If the player already has the talent, they get fragments instead.
    const fragments = isTalent && !isNew ? TalentUtil.getFragmentByTalentRefId(itemId)?.count : 0;
    this.lbRepeat.visible = !!fragments;
    this.lbRepeat.text = `${Lang.z27} x${fragments}`;
  }
}
