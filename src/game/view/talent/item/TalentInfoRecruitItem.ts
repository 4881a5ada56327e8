/**
 * List entry for a talent (staff member) that the player doesn't have yet: number of fragments, and where to get more.
 */
import { BeVoF4Type } from '../../../../core/defs/BeVoF4Type';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { TalentInfoRecruitItemUI } from '../../../../gen/ui/ui/talent/item/TalentInfoRecruitItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import type { TalentInfoVO } from '../../../../model/talent/TalentInfoVO';
import { TalentProxy } from '../../../../model/talent/TalentProxy';
import { TalentUtil } from '../../../../model/talent/TalentUtil';

/**
 * The number of fragments decides everything here: with enough of them the entry shows the recruit
 * button and a tap recruits the talent, otherwise it shows where to get more and a tap opens a
 * preview. `FULL` is the width of the complete progress bar.
 */
const FULL = 138;
const PREVIEW = 'TalentDetailedView';

export class TalentInfoRecruitItem extends TalentInfoRecruitItemUI {
  override $varName = 'TalentInfoRecruitItem';
  $f4 = '';
  /**
   * Filled by `setData`, which must run before the first tap, because `choose` reads it without a
   * check.
   */
  private talent!: TalentInfoVO;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.choose);
  }

  setData(talent: TalentInfoVO) {
    this.talent = talent;
    const { talentRefId, star, ref, currTotalNum, showTotalNum } = talent;
    this.$f4 = BeVoF4Type.TALENT + talentRefId;
    TalentUtil.setBase(this.viewBase, talent, star);
    this.viewBase.boxStar.visible = false;
    this.lbSource.text = ref.obtainId;
    this.lbFragment.text = `${Lang.languageTalentRecruit.fragments}:${currTotalNum}/${showTotalNum}`;
    // Capped so that surplus fragments don't stretch the bar. With 20 of 40 the width is 69, and
    // with 60 of 40 it stays at 138.
    const held = Math.min(currTotalNum, showTotalNum);
    this.imgProgress.width = (held / showTotalNum) * FULL;
    this.imgProgress.visible = held > 0;
    this.btnRecruit.visible = currTotalNum >= showTotalNum;
    this.lbSource.visible = !this.btnRecruit.visible;
  }

  private choose({ target }: PointerEvent) {
    const { talentRefId, currTotalNum, showTotalNum } = this.talent;
    // Must match the condition for `btnRecruit` in `setData`, or the button and the tap would
    // disagree.
    if (currTotalNum >= showTotalNum) {
      TalentProxy.re.sendTalentActive(talentRefId);
      return;
    }
    ViewMgr.it.pushFrom(target, PREVIEW, [talentRefId]);
  }
}
