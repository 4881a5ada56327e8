/** Entry of a talent (staff member) in the talent book (图鉴), which also lists talents that the player doesn't have. */
import type { TalentRef } from './config/TalentRefMgr';
import { TalentStarRefMgr } from './config/TalentStarRefMgr';
import { talentRules } from './talentRules';

/** Level of a talent book entry that isn't activated yet. */
const GREY = -1;

export class TalentBookVO {
  readonly talentRefId: number;
  talentStar = 0;
  bookLevel = GREY;
  maxStar = 0;
  /** True if the player has the talent. */
  isHave = false;

  constructor(private readonly row: TalentRef) {
    this.talentRefId = row.talentId;
  }

  getTalentRef() {
    return this.row;
  }

  getOrder() {
    return this.row.order;
  }

  /** Returns a number to sort by: the best quality comes first. */
  getSort() {
    return this.row.talentId - 1e9 * this.row.order;
  }

  isGary() {
    return this.bookLevel <= GREY;
  }

  isCanActive() {
    return this.isGary() && this.isHave;
  }

  /**
   * Returns true if the level of this book entry can increase. It can't be higher than the talent's number of stars.
   */
  isCanLevelUp() {
    const next = this.bookLevel + 1;
    const isThere = !!TalentStarRefMgr.it.getTalentStarRef2ById(this.talentRefId, next);
    return !this.isGary() && next <= this.talentStar && isThere;
  }

  getValueOfAttr(attrType: number) {
    return this.getValueOfAllAttr().getFightAttrValue(attrType);
  }

  getValueOfAllAttr() {
    return talentRules().bookEntry(this);
  }
}
