/** Dialog where the player chooses the talents (staff members) of a team for the guild war (商会争锋). */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { InvestSelectTalentUI } from '../../../gen/ui/ui/invest/InvestSelectTalentUI';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { InvestRefMgr } from '../../../model/invest/InvestRefMgr';
import type { WarTeam } from '../../../model/invest/warRecords';
import type { TalentInfoVO } from '../../../model/talent/TalentInfoVO';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { membersOf, type TeamRules } from '../../../model/talent/teams';
import { type TeamPickerArgs, TeamPickerDialog } from '../common/team/TeamPickerDialog';
import { InvestSelectTalentItem } from './item/InvestSelectTalentItem';

declare global {
  interface ScreenArgs {
    /** The team to change, or null for a new team. */
    InvestSelectTalent: WarTeam | null;
  }
}

export class InvestSelectTalent extends TeamPickerDialog<InvestSelectTalentUI, InvestSelectTalentItem> {
  static override readonly NAME = 'InvestSelectTalent';
  static override readonly fnId = eFnId.Invest;
  override readonly layout = InvestSelectTalentUI;

  protected readonly row = InvestSelectTalentItem;
  protected readonly rules: TeamRules = {
    size: InvestRefMgr.it.getConfig().teamLimit,
    free: () => this.candidates().filter(({ talentRefId }) => this.isFree(talentRefId)),
    power: ({ talentRefId }) => this.rested(talentRefId)?.operate ?? 0,
  };

  /**
   * Returns the ids of the team's members, and a callback that saves the player's changes. Saving an empty team
   * disbands it.
   */
  protected override get opening(): TeamPickerArgs {
    const team = this.getArgs<'InvestSelectTalent'>();
    const { re } = InvestProxy;
    const save = ({ talents }: { talents: number[] }) => {
      const members = membersOf(talents);
      if (members.length)
        return re.sendInvestSaveTeam(team?.id ?? re.getInvestInfoVO()?.getFirstTeamId() ?? 0, members);
      return team && re.sendInvestBreakupTeam(team.id);
    };
    return [team?.talents.map(({ talentId }) => talentId) ?? [], save];
  }

  private own(talentRefId: number) {
    return InvestProxy.re.getInvestInfoVO()?.getTalentVO(talentRefId);
  }

  /** Returns the talent (staff member) if they can still attack. The automatic selection prefers these talents. */
  private rested(talentRefId: number) {
    const talent = this.own(talentRefId);
    return talent && talent.atkCount > 0 ? talent : undefined;
  }

  private isFree(talentRefId: number) {
    const teamId = this.own(talentRefId)?.teamId;
    return !teamId || teamId === this.getArgs<'InvestSelectTalent'>()?.id;
  }

  /** Returns all talents (staff members), the strongest first. */
  protected candidates(): TalentInfoVO[] {
    const talents = InvestProxy.re.getInvestInfoVO()?.getTalentVOs() ?? [];
    return [...talents]
      .sort((a, b) => b.operate - a.operate)
      .flatMap(({ talentId }) => TalentProxy.re.getTalentInfoVO(talentId) ?? []);
  }

  protected drawRow(row: InvestSelectTalentItem, { talentRefId }: TalentInfoVO) {
    const talent = this.own(talentRefId);
    if (talent) row.setData(talent);
    row.setSelected(this.team.includes(talentRefId));
  }

  /**
   * Returns a message if the talent (staff member) is at a location on the map, and therefore can't join or leave a
   * team.
   */
  protected refusal(talentRefId: number) {
    return this.own(talentRefId)?.pointId ? Lang.m197 : undefined;
  }

  protected override draw() {
    super.draw();
    const power = InvestProxy.re.getInvestInfoVO()?.getOperateByIds(membersOf(this.team)) ?? 0;
    this.view.lblPower.text = MathUtil.brief(power);
  }
}
