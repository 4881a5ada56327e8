/** Dialog that shows how much the stars of a talent (staff member) increase the talent's attributes. */
import { eAttributeType } from '../../../core/defs/eAttributeType';
import { Lang } from '../../../core/text/Lang';
import { TalentStarAddDialogUI } from '../../../gen/ui/ui/talent/TalentStarAddDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { TalentStarRefMgr } from '../../../model/talent/config/TalentStarRefMgr';
import { FightAttributionVO } from '../../../model/talent/FightAttributionVO';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { TalentUtil } from '../../../model/talent/TalentUtil';

/**
 * Reads the talent's current star count from the proxy and shows it in two ways: on the card, and
 * as the attribute values that the configuration holds for that number of stars. Everything is
 * filled in once, when the dialog is built, so a star gained while it is open isn't shown.
 */
declare global {
  interface ScreenArgs {
    TalentStarAddDialog: number;
  }
}

const { operate, minAtk, maxAtk, minHp, maxHp } = eAttributeType;

export class TalentStarAddDialog extends BaseMediator<TalentStarAddDialogUI> {
  static override readonly NAME = 'TalentStarAddDialog';
  override readonly layout = TalentStarAddDialogUI;

  override onInitUI() {
    const { viewCard, lbOperate, lbHp, lbAtk } = this.view;
    const talentId = this.getArgs<'TalentStarAddDialog'>();
    // A talent without a record counts as having 0 stars. The same number goes to the card and to
    // the lookup below, so the values match the stars shown.
    const stars = TalentProxy.re.getTalentInfoVO(talentId)?.star ?? 0;
    TalentUtil.setDefaultBase(viewCard, talentId);
    viewCard.setStars(stars);
    // The row is found by talent and star count together. If there is none, the parser gets
    // undefined in place of the effect array.
    const values = FightAttributionVO.parseByArr(TalentStarRefMgr.it.getTalentStarRef2ById(talentId, stars)?.effect);
    const value = (type: number) => values.getFightAttrValue(type);
    lbOperate.text = `${Lang.p404}:${value(operate)}`;
    lbHp.text = `${Lang.p406}:${value(minHp)}-${value(maxHp)}`;
    lbAtk.text = `${Lang.p405}:${value(minAtk)}-${value(maxAtk)}`;
  }
}
