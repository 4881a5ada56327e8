/**
 * Screen with the basic attributes of a talent (staff member) that the player can put on the wish list for recruiting.
 */
import { eAttributeType } from '../../../core/defs/eAttributeType';
import { eFnId } from '../../../core/defs/eFnId';
import { Country, TalentGrowingType } from '../../../core/defs/Labels';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { TalentRecruitPreviewViewUI } from '../../../gen/ui/ui/talent/TalentRecruitPreviewViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { TalentRefMgr } from '../../../model/talent/config/TalentRefMgr';
import { FightAttributionVO } from '../../../model/talent/FightAttributionVO';
import { TalentUtil } from '../../../model/talent/TalentUtil';
import { PathUtil } from '../../../runtime/assets/PathUtil';

/**
 * Looks up the configuration row of the talent given in the screen arguments and writes its
 * attributes into labels, once, when the screen is built. The attribute values come from the row's
 * effect array, parsed into an object that is asked for one type at a time. Nothing here depends
 * on whether the player owns the talent, and the screen neither sends requests nor reacts to
 * notifications.
 */
declare global {
  interface ScreenArgs {
    TalentRecruitPreviewView: readonly [talentId: number];
  }
}

const { operate, minAtk, maxAtk, minHp, maxHp } = eAttributeType;

export class TalentRecruitPreviewView extends BaseMediator<TalentRecruitPreviewViewUI> {
  static override readonly NAME = 'TalentRecruitPreviewView';
  static override readonly fnId = eFnId.talentRecruit;
  override readonly layout = TalentRecruitPreviewViewUI;

  override onInitUI() {
    const { view } = this;
    const [talentId] = this.getArgs<'TalentRecruitPreviewView'>();
    const row = TalentRefMgr.it.getTalentRefById(talentId);
    // With an unknown id, the screen opens but its labels and picture stay as the layout has them.
    if (!row) return;
    const values = FightAttributionVO.parseByArr(row.effect);
    const value = (type: number) => values.getFightAttrValue(type);
    view.lbName.text = row.name;
    view.lbOperate.text = `${Lang.p404}:${value(operate)}`;
    // Attack and health are ranges made of two separate attribute types, so a minimum of 20 and a
    // maximum of 35 read "20-35".
    view.lbAtk.text = `${Lang.p405}:${value(minAtk)}-${value(maxAtk)}`;
    view.lbHp.text = `${Lang.p406}:${value(minHp)}-${value(maxHp)}`;
    // This number is worked out by `TalentUtil` from the talent id, not from the parsed effect
    // array used for the lines above.
    view.lbPower.text = `${Lang.p411}:${MathUtil.brief(TalentUtil.getTalentAttributionVO(talentId))}`;
    view.lbCountry.text = `${Lang.p138}:${Country[row.country]}`;
    view.lbGrowing.text = `${Lang.p139}:${TalentGrowingType[row.growingType]}`;
    view.imgTalent.skin = PathUtil.getPaintingLargeBg(row);
  }
}
