/** Talent book (图鉴): lists all talents (staff members) by country. Its entries raise the attributes of all talents. */
import { Dictionary } from '../../framework/Dictionary';
import { single } from '../../framework/single';
import type { CmdTalentInfoVO } from '../../gen/proto/talent_pb';
import { TalentRefMgr } from './config/TalentRefMgr';
import { TalentStarRefMgr } from './config/TalentStarRefMgr';
import { FightAttributionVO } from './FightAttributionVO';
import { TalentBookVO } from './TalentBookVO';

type ServerRecord = Pick<CmdTalentInfoVO, 'talentRefId' | 'star' | 'bookLevel'>;

export class TalentBookMgr {
  static ins() {
    return single(this);
  }

  /**
   * Null until the book is first read. The entries also hold the player's stars and levels, so
   * dropping them loses that state, too.
   */
  private countries: Dictionary<TalentBookVO[]> | null = null;

  /**
   * Changes only the talents in `records`; the other entries keep their state. Talents that the
   * book doesn't list are skipped.
   */
  updateServerData(records: readonly ServerRecord[]) {
    for (const { talentRefId, star, bookLevel } of records) {
      const entry = this.find(talentRefId);
      if (!entry) continue;
      // One less than the number of rows: 6 rows make `maxStar` 5.
      const maxStar = TalentStarRefMgr.it.getRefListByTalentRefIdAndStage0(talentRefId).length - 1;
      Object.assign(entry, { talentStar: star, bookLevel, maxStar, isHave: true });
    }
  }

  updateBookLevel(talentRefId: number, bookLevel: number) {
    const entry = this.find(talentRefId);
    if (entry) entry.bookLevel = bookLevel;
  }

  getValueOfAttr(attrType: number) {
    return this.getValues().getFightAttrValue(attrType);
  }

  /**
   * Adds up all entries, also those of talents that the player doesn't have. `bookEntry` in the
   * rules decides what each one contributes.
   */
  getValues() {
    const entries = this.book.values().flat();
    return FightAttributionVO.sum(entries.map((entry) => entry.getValueOfAllAttr()));
  }

  checkCountryRedPoint(country: number) {
    return this.getTalentsOfCountry(country).some((entry) => entry.isCanActive() || entry.isCanLevelUp());
  }

  getTalentsOfCountry(country: number): readonly TalentBookVO[] {
    return this.book.get(country) ?? [];
  }

  /**
   * The next access builds new entries without stars or levels, so `updateServerData` has to run
   * again.
   */
  clear() {
    this.countries = null;
  }

  private find(talentRefId: number) {
    const country = TalentRefMgr.it.getTalentRefById(talentRefId)?.country ?? 0;
    return this.getTalentsOfCountry(country).find((entry) => entry.talentRefId === talentRefId);
  }

  private get book() {
    this.countries ??= readBook();
    return this.countries;
  }
}

function readBook() {
  const countries = Dictionary.create<TalentBookVO[]>();
  for (const row of TalentRefMgr.it.getAllRefs()) {
    // Comes before the check of `available`, so that a country without available talents still
    // gets an empty list.
    if (!countries.has(row.country)) countries.set(row.country, []);
    if (row.available) countries.set2Arr(row.country, new TalentBookVO(row));
  }
  // Order 2 with id 900002 gives -1999099998, and order 1 with id 900001 gives -999099999, so the
  // higher order comes first. Within one order, the lower id does.
  for (const entries of countries.values()) entries.sort((a, b) => a.getSort() - b.getSort());
  return countries;
}
