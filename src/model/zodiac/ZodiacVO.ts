/** Skill tree of a zodiac sign (生肖守护). Its upgrades strengthen the talents (staff members) from one country. */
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

  /** How many points of this skill tree have the highest level, and how many points it has in total. */
  get progress() {
    const full = this.pointsRef.filter((point) => !this.effectOf(point)?.cost);
    return { count: full.length, total: this.pointsRef.length };
  }

  /** True if the player can make an upgrade in this skill tree, and has the items for it. */
  get canUp() {
    if (ZodiacMgr.it.getZodiacUnLockTips(this.zodiacId)) return false;
    return this.pointsRef.some((point) => {
      const cost = this.effectOf(point)?.cost;
      return !!cost && ZodiacMgr.it.getPointCanUp(point.refId, point.pointRefId) && ItemUtils.isCostEnough(cost);
    });
  }

  /** Attributes that talents (staff members) get from this skill tree at its current levels. */
  get totalAttr() {
    return this.sum((point) => this.effectOf(point));
  }

  /** Attributes that talents (staff members) get from this skill tree once it is fully upgraded. */
  get oneAttr() {
    return this.sum((point) => this.lastEffectOf(point));
  }

  private sum(rowOf: (point: ZodiacPointRef) => ReturnType<ZodiacVO['effectOf']>) {
    return FightAttributionVO.parseByArr(this.pointsRef.flatMap((point) => rowOf(point)?.effect ?? []));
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
