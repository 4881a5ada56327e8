/** Data table of the stars of talents (staff members): their prices and attributes. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../FightAttributionVO';
import { TalentRefMgr } from './TalentRefMgr';

export interface TalentStarRef {
  /** The `starLvId` of the talents who use this data row. */
  refId: number;
  /** The talent's number of stars. For `bookEffect`, this is the talent's level in the talent book instead. */
  lv: number;
  /** How many of the talent's fragments this star costs. */
  cost: number;
  /** Attributes that a talent gets from all stars up to this one. */
  effect: EffectRow[];
  /** Attributes that the talent's entry in the talent book gives to all talents. */
  bookEffect: EffectRow[];
}

export class TalentStarRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<TalentStarRef>('TalentStarRef', '${refId}_${lv}');
  private readonly lists = RefLoader.it.formatRefD1(this.rows.values(), 'refId', true);

  getAllRefs() {
    return this.rows.values();
  }

  getTalentStarRef2ById(talentId: number, lv: number) {
    return this.rows.get(`${this.idOf(talentId)}_${lv}`);
  }

  /** Returns the data rows of all stars that a talent can get, in the order of the data table. */
  getRefListByTalentRefIdAndStage0(talentId: number): readonly TalentStarRef[] {
    return this.lists.get(this.idOf(talentId)) ?? [];
  }

  getTalentStarRefById(talentId: number, lv: number) {
    return this.getRefListByTalentRefIdAndStage0(talentId).find((row) => row.lv === lv) ?? null;
  }

  getTalentMaxStar(talentId: number) {
    return Math.max(0, ...this.getRefListByTalentRefIdAndStage0(talentId).map((row) => row.lv));
  }

  private idOf(talentId: number) {
    return TalentRefMgr.it.getTalentRefById(talentId)?.starLvId ?? 0;
  }
}
