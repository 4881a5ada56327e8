/** Card of a talent (staff member) in the replay of a guild war battle (商会争锋). */
import { MathUtil } from '../../../../core/util/MathUtil';
import { InvestFightCardUI } from '../../../../gen/ui/ui/invest/fight/InvestFightCardUI';
import type { WarTalent } from '../../../../model/invest/warRecords';
import { TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

export class InvestFightCard extends InvestFightCardUI {
  override $varName = 'InvestFightCard';
  index = 0;

  setData({ talentId, operate }: WarTalent) {
    const talent = TalentRefMgr.it.getTalentRefById(talentId);
    this.imgQuality.skin = PathUtil.getItemQualityBg(talent?.order ?? 1);
    this.imgHead.skin = PathUtil.getPaintingHeadBg(talent);
    this.lblName.text = talent?.name ?? '';
    this.lblOperate.text = MathUtil.brief(operate);
  }

  /**
   * Highlights the card if the staff member on it fights in this turn, and greys it out if they have already fought.
   */
  setState(turn: number, isAtk: boolean) {
    this.imgSelect.visible = this.index === turn;
    this.gray = this.index < turn;
    this.zOrder = this.index === turn && isAtk ? 1 : 0;
  }
}
