/**
 * List entry for a talent (staff member) who can join a team for the guild war (商会争锋), with their remaining attacks.
 */
import { TalentLevelOrderColor } from '../../../../core/defs/Colors';
import { Minute } from '../../../../core/defs/Constants';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { InvestSelectTalentItemUI } from '../../../../gen/ui/ui/invest/item/InvestSelectTalentItemUI';
import { InvestProxy } from '../../../../model/invest/InvestProxy';
import { InvestRefMgr } from '../../../../model/invest/InvestRefMgr';
import { InvestUtils } from '../../../../model/invest/InvestUtils';
import type { WarTalent } from '../../../../model/invest/warRecords';
import { TalentProxy } from '../../../../model/talent/TalentProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { countDown, stopCountDown } from '../../common/countDown';

/**
 * Fills an entry from two sources: the war record passed to setData gives level, operate value,
 * team, location and attacks, while the player's own talent record gives name, picture and
 * quality. setData ends in showAttacks, which shows the attacks or starts a countdown to the next
 * one. setSelected is separate and touches nothing but the selection image.
 */
export class InvestSelectTalentItem extends InvestSelectTalentItemUI {
  override $varName = 'InvestSelectTalentItem';

  /**
   * If the player has no record of this talent, it returns before changing anything, so the entry
   * keeps what it showed before.
   */
  setData(talent: WarTalent) {
    const own = TalentProxy.re.getTalentInfoVO(talent.talentId);
    if (!own) return;
    const { order, ref } = own;
    this.imgQuality.skin = PathUtil.getCharacterQualityBg(order);
    this.imgBottom.skin = PathUtil.getCharacterBottomQualityBg(order);
    this.imgTalent.skin = PathUtil.getPaintingBgOfCfg(ref);
    this.lblName.text = ref.name;
    this.lblName.color = TalentLevelOrderColor[order];
    this.lblOperate.text = MathUtil.brief(talent.operate);
    this.lblLevel.text = `LV.${talent.level}`;
    this.imgTeam.visible = talent.teamId > 0;
    this.lblTeam.text = StringUtil.format(Lang.m132, InvestUtils.getTeamIndex(talent.teamId));
    this.boxCity.visible = talent.pointId > 0;
    // Each step of the lookup may find nothing; the label then becomes empty instead of keeping an
    // old city name.
    this.lblCity.text = InvestProxy.re.getPointInfoVO(talent.pointId)?.getCityRef()?.name ?? '';
    this.showAttacks(talent);
  }

  private showAttacks({ atkCount, startResetTime }: WarTalent) {
    const { atkCount: most, atkRecCD } = InvestRefMgr.it.getConfig();
    this.boxAtk.visible = this.boxOperate.visible = atkCount > 0;
    this.lblTimer.text = `${atkCount}/${most}`;
    if (atkCount > 0) {
      // An entry can be filled again with another talent. A countdown left running from the
      // earlier one would later overwrite this text with `1/${most}`.
      stopCountDown(this.lbltime);
      this.lbltime.text = '';
      return;
    }
    // atkRecCD counts minutes, hence the factor. When the time is up, the callback shows one
    // attack, such as 1/5, without changing the talent's record.
    countDown(this.lbltime, startResetTime + atkRecCD * Minute, () => {
      this.lbltime.text = '';
      this.lblTimer.text = `1/${most}`;
      this.boxAtk.visible = this.boxOperate.visible = true;
    });
  }

  setSelected(isSelected: boolean) {
    this.imgSelect.visible = isSelected;
  }
}
