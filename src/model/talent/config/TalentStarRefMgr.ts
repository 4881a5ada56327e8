/** What each star costs and gives. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../FightAttributionVO';
import { TalentRefMgr } from './TalentRefMgr';

export interface TalentStarRef {
  /** The `starLvId` of talents. */
  refId: number;
  lv: number;
  /** The fragments that lead to this row. */
  cost: number;
  /** All that this star gives, not what it adds to the one before. */
  effect: EffectRow[];
  /** What the talent's entry in the book gives at this level. */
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

  /** In the table's order. */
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
