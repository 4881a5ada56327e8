/** List entry for a talent (staff member) in the dialog where the player chooses a team to rob a rival's factory. */
import { MathUtil } from '../../../../../core/util/MathUtil';
import { SuperFactoryPlunderItemUI } from '../../../../../gen/ui/ui/superFactory/item/SuperFactoryPlunderItemUI';
import { SuperFactoryUtil } from '../../../../../model/superFactory/SuperFactoryUtil';
import { FightUtil } from '../../../../../model/talent/FightUtil';
import { TalentProxy } from '../../../../../model/talent/TalentProxy';
import { TalentUtil } from '../../../../../model/talent/TalentUtil';
import type { Team } from '../../../../../model/talent/teams';

/**
 * Fills the entry from the talent's id and the present team, and keeps no state of its own. The
 * marks for "chosen" and "no robberies left" are worked out first, because the lock is derived
 * from them.
 */
export class SuperFactoryPlunderItem extends SuperFactoryPlunderItemUI {
  setData(talentRefId: number, team: Team) {
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId);
    if (talent) TalentUtil.setBase(this.viewBase, talent, talent.star);
    this.labManagementNum.text = MathUtil.brief(FightUtil.getTalentPower(talentRefId));
    this.boxReady.visible = team.includes(talentRefId);
    // Uses the same limit as `refusal` in the dialog: 0 or less means that the talent can't go.
    this.boxBattle.visible = SuperFactoryUtil.plundersLeft(talentRefId) <= 0;
    // Either mark is enough for the lock. A talent with 1 robbery left who isn't in the team has
    // none.
    this.imgLock.visible = this.boxReady.visible || this.boxBattle.visible;
  }
}
