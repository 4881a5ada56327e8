/** Portrait of a talent (staff member) that the player can recruit, or a free slot in the player's wish list. */
import { eITEM_TYPE } from '../../../../core/defs/eITEM_TYPE';
import { Lang } from '../../../../core/text/Lang';
import { TalentRecruitHeadItemUI } from '../../../../gen/ui/ui/talent/item/TalentRecruitHeadItemUI';
import { BreatheEffectScript } from '../../../../mg/view/common/BreatheEffectScript';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../model/item/ItemVO';
import { TalentProxy } from '../../../../model/talent/TalentProxy';
import { TalentRecruitProxy } from '../../../../model/talent/TalentRecruitProxy';
import { TalentUtil } from '../../../../model/talent/TalentUtil';

export class TalentRecruitHeadItem extends TalentRecruitHeadItemUI {
  private id = 0;
  private marksRecruited = false;
  private marksNotOwned = false;

  constructor() {
    super();
    this.imgAdd.addComponent(BreatheEffectScript);
  }

  /** `id` is a talent, the fragments of a talent, or 0 for a free slot. */
  setData(id = 0) {
    this.id = id;
    const item = id > 0 ? new ItemVO(id, 1) : null;
    const isFragment = item?.getItemConfig()?.type === eITEM_TYPE.talentFragment;
    const talentId = isFragment ? (TalentUtil.getFragmentFindTalentRefId(id) ?? id) : id;
    this.imgHead.skin = item ? new ItemVO(talentId, 1).getItemIcon() : '';
    this.imgAdd.visible = !item;
    this.imgFragment.visible = isFragment;
    const name = talentId ? (new ItemVO(talentId, 1).getItemConfig()?.name ?? '') : '';
    this.lbName.text = isFragment ? `${Lang.t44}:${ItemUtils.getResItemNum(id)}` : name;
    this.mark();
  }

  /** Marks the talent if they are on the wish list and the player has drawn them today. */
  showIfRecruit() {
    this.marksRecruited = true;
    this.mark();
  }

  /** Shows "not owned" on the talent if the player doesn't have this talent yet. */
  showIfOwned() {
    this.marksNotOwned = true;
    this.mark();
  }

  private mark() {
    const { id } = this;
    const isTalent = id > 0 && !this.imgFragment.visible;
    this.imgRecruited.visible = this.marksRecruited && id > 0 && TalentRecruitProxy.re.isRecruited(id);
    this.lbNotOwned.visible = this.marksNotOwned && isTalent && !TalentProxy.re.getTalentInfoVO(id);
  }

  select(flag: boolean) {
    this.imgSelect.visible = flag;
  }

  setQuality(quality: number) {
    this.imgQuality.skin = `ui/common/pj/wupin/djk_${quality}.png`;
  }
}
