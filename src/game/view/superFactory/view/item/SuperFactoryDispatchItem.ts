/** Somebody who may join a team: chosen already, busy elsewhere, or free. */
import { Lang } from '../../../../../core/text/Lang';
import { MathUtil } from '../../../../../core/util/MathUtil';
import { SuperFactoryDispatchItemUI } from '../../../../../gen/ui/ui/superFactory/item/SuperFactoryDispatchItemUI';
import { FightUtil } from '../../../../../model/talent/FightUtil';
import { TalentProxy } from '../../../../../model/talent/TalentProxy';
import { TalentUtil } from '../../../../../model/talent/TalentUtil';
import type { Team } from '../../../../../model/talent/teams';

export class SuperFactoryDispatchItem extends SuperFactoryDispatchItemUI {
  /** `busy` are those who are out, in a shop if the flag says so. */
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
