/**
 * One country's board of a zodiac sign (生肖守护), with the levels of its points. The player upgrades these points to
 * strengthen the talents (staff members) of the country.
 */
import { ItemUtils } from '../item/ItemUtils';
import { FightAttributionVO } from '../talent/FightAttributionVO';
import { type ZodiacCountryRef, ZodiacMgr, type ZodiacPointRef } from './ZodiacMgr';

export class ZodiacVO {
  constructor(private readonly row: ZodiacCountryRef) {}

  get zodiacId() {
    return this.row.zodiacId;
  }

  get country() {
    return this.row.country;
  }

  get icon() {
    return this.row.icon;
  }

  get pointsRef(): readonly ZodiacPointRef[] {
    return ZodiacMgr.it.getZodiacPointRefs(this.row.refId) ?? [];
  }

  get isComplete() {
    const { count, total } = this.progress;
    return total > 0 && count === total;
  }

  /** How many points have reached their last level, and how many points the board has. */
  get progress() {
    const full = this.pointsRef.filter((point) => !this.effectOf(point)?.cost);
    return { count: full.length, total: this.pointsRef.length };
  }

  /** True if the player can upgrade any point now. */
  get canUp() {
    if (ZodiacMgr.it.getZodiacUnLockTips(this.zodiacId)) return false;
    return this.pointsRef.some((point) => {
      const cost = this.effectOf(point)?.cost;
      return !!cost && ZodiacMgr.it.getPointCanUp(point.refId, point.pointRefId) && ItemUtils.isCostEnough(cost);
    });
  }

  /** Attributes that the board adds to the country's talents now. */
  get totalAttr() {
    return this.sum((point) => this.effectOf(point));
  }

  /** Attributes that the board adds to the country's talents when all points have their highest level. */
  get oneAttr() {
    return this.sum((point) => this.lastEffectOf(point));
  }

  private sum(rowOf: (point: ZodiacPointRef) => ReturnType<ZodiacVO['effectOf']>) {
    return FightAttributionVO.sum(this.pointsRef.map((point) => FightAttributionVO.parseByArr(rowOf(point)?.effect)));
  }

  private effectOf({ refId, pointRefId, effectId }: ZodiacPointRef) {
    return ZodiacMgr.it.getZodiacPointEffectRef(effectId, ZodiacMgr.it.getPointLevel(refId, pointRefId));
  }

  private lastEffectOf({ effectId }: ZodiacPointRef) {
    let level = 0;
    while (ZodiacMgr.it.getZodiacPointEffectRef(effectId, level + 1)) level++;
    return ZodiacMgr.it.getZodiacPointEffectRef(effectId, level);
  }
}
