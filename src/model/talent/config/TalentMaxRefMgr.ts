/**
 * Data table of the highest level that each kind of skill can reach. It depends on the qualification and the stars of
 * the talent (staff member) who has the skill.
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface TalentMaxRef {
  qualification: number;
  star: number;
  moneySkillLv: number;
  buildingSkillLv: number;
  battleSkillLv: number;
  pivSkillLv: number;
  onSkillLv: number;
  operateSkillLv: number;
}

export class TalentMaxRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<TalentMaxRef>('TalentMaxRef', '${qualification}_${star}');

  getTalentMaxRefById(qualification: number, star: number) {
    return this.rows.get(`${qualification}_${star}`);
  }
}
