/** What a draw brought: a talent, or fragments of one. */
import { Lang } from '../../../../core/text/Lang';
import { TalentRecruitResultItemUI } from '../../../../gen/ui/ui/talent/item/TalentRecruitResultItemUI';
import { TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';
import { TalentUtil } from '../../../../model/talent/TalentUtil';

export class TalentRecruitResultItem extends TalentRecruitResultItemUI {
  setData(itemId: number, count: number, isNew: boolean) {
    const isTalent = !!TalentRefMgr.it.getTalentRefById(itemId);
    const talentId = isTalent ? itemId : TalentUtil.getFragmentFindTalentRefId(itemId);
    TalentUtil.setDefaultBase(this.viewBase, talentId ?? 0);
    this.viewBase.boxStar.visible = false;
    this.boxFragment.visible = !isTalent;
    this.lbFragment.text = `${Lang.languageTalentRecruit.fragments} x${count}`;
    // Whom she had already became fragments.
    const fragments = isTalent && !isNew ? TalentUtil.getFragmentByTalentRefId(itemId)?.count : 0;
    this.lbRepeat.visible = !!fragments;
    this.lbRepeat.text = `${Lang.z27} x${fragments}`;
  }
}
