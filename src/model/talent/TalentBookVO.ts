/** A talent's entry in the talent book, whether she is hers or not. */
import type { TalentRef } from './config/TalentRefMgr';
import { TalentStarRefMgr } from './config/TalentStarRefMgr';
import { talentRules } from './talentRules';

/** Before it is activated. */
const GREY = -1;

export class TalentBookVO {
  readonly talentRefId: number;
  talentStar = 0;
  bookLevel = GREY;
  maxStar = 0;
  /** The talent is hers. */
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

  /** The finest come first. */
  getSort() {
    return this.row.talentId - 1e9 * this.row.order;
  }

  isGary() {
    return this.bookLevel <= GREY;
  }

  isCanActive() {
    return this.isGary() && this.isHave;
  }

  /** Once the talent has reached the next level in stars. */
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
