/** Overview of a talent (staff member): name, stars, power, country, and how far each attribute is trained. */
import { eAttributeType } from '../../../../core/defs/eAttributeType';
import { ATTR_STR_MAP, Country } from '../../../../core/defs/Labels';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { EventCenter } from '../../../../framework/EventCenter';
import { TalentStartItemUI } from '../../../../gen/ui/ui/talent/item/TalentStartItemUI';
import { TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';
import { FightUtil } from '../../../../model/talent/FightUtil';
import { TalentUtil } from '../../../../model/talent/TalentUtil';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { TalentExpBallItem } from './TalentExpBallItem';

/**
 * Shows a talent's main facts and keeps the power up to date while the entry exists. `setData`
 * stores the talent's id and draws everything once; afterwards, a power event redraws only the
 * power label. The listener is added in the constructor and removed in `onDestroy`, so it lives as
 * long as the entry, whichever talent is shown.
 */
const { operate } = eAttributeType;

export class TalentStartItem extends TalentStartItemUI {
  override $varName = 'TalentStartItem';
  private talentRefId = 0;

  constructor() {
    super();
    EventCenter.ED.on(CmdCode.TalentPowerBc, this, this.onPower);
  }

  setData(talentRefId: number, stars: number) {
    const row = TalentRefMgr.it.getTalentRefById(talentRefId);
    if (!row) return;
    // Has to be set before `showPower` and `showTraining`, which read the id from this field.
    this.talentRefId = talentRefId;
    const { lbName1, lbName2, lbCountry, lbOperate } = this;
    // Splits the name after its first character: `ABC` becomes `A` and `BC`. A name with one
    // character leaves the second label empty.
    [lbName1.text, lbName2.text] = [row.name.slice(0, 1), row.name.slice(1)];
    lbName1.color = lbName2.color = GameUtil.getOrderColor(row.order);
    lbCountry.text = Country[row.country];
    this.viewStar.setData(stars);
    lbOperate.text = `${ATTR_STR_MAP[operate]}: ${FightUtil.getTalentFightValueWithBrief(talentRefId, operate)}`;
    this.showPower();
    this.showTraining();
  }

  /**
   * One event can name several talents, so entries for other talents ignore it.
   */
  private onPower(talentRefIds: readonly number[]) {
    if (talentRefIds.includes(this.talentRefId)) this.showPower();
  }

  private showPower() {
    const power = MathUtil.brief(FightUtil.getServerTalentPower(this.talentRefId));
    this.lbPower.text = StringUtil.format(Lang.Lang.l19, power);
  }

  private showTraining() {
    const { listTraining } = this;
    for (const [index, [type, value, cap]] of (TalentUtil.getTrainingData(this.talentRefId) ?? []).entries()) {
      // Reuses the ball at this position and adds one only if there is none yet, so repeated calls
      // don't pile up balls.
      const ball =
        (listTraining.children[index] as TalentExpBallItem) ?? listTraining.addChild(new TalentExpBallItem());
      // A cap of 0 gives an empty ball instead of a division by zero. A value of 50 with a cap of
      // 200 gives 0.25.
      ball.setData(type, cap ? value / cap : 0);
    }
  }

  protected override onDestroy() {
    // Without this, the event centre would keep calling `onPower` on a destroyed entry, whose
    // labels are gone.
    EventCenter.ED.offAllCaller(this);
    super.onDestroy();
  }
}
