/** List entry for a talent (staff member) in the dialogs where the player chooses a team for a factory or a stall. */
import { Lang } from '../../../../../core/text/Lang';
import { MathUtil } from '../../../../../core/util/MathUtil';
import { SuperFactoryDispatchItemUI } from '../../../../../gen/ui/ui/superFactory/item/SuperFactoryDispatchItemUI';
import { FightUtil } from '../../../../../model/talent/FightUtil';
import { TalentProxy } from '../../../../../model/talent/TalentProxy';
import { TalentUtil } from '../../../../../model/talent/TalentUtil';
import type { Team } from '../../../../../model/talent/teams';

export class SuperFactoryDispatchItem extends SuperFactoryDispatchItemUI {
  /**
   * `busy` lists the talents who already work elsewhere and can't join the team. `isInBuilding` is true if the talent
   * of this entry works in a shop.
   */
  setData(talentRefId: number, team: Team, busy: Team, isInBuilding = false) {
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId);
    if (talent) TalentUtil.setBase(this.viewBase, talent, talent.star);
    this.lblPower.text = Lang.y50 + MathUtil.brief(FightUtil.getTalentPower(talentRefId));
    const isBusy = busy.includes(talentRefId);
    this.boxReady.visible = team.includes(talentRefId);
    this.boxProduction.visible = isBusy && !isInBuilding;
    this.boxBuilding.visible = isBusy && isInBuilding;
    this.imgLock.visible = isBusy || this.boxReady.visible;
  }
}
