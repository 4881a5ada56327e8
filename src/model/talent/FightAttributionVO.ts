/**
 * Set of attributes, such as attack and health. The strength of a talent (staff member) is the sum of many such sets.
 * Each attribute has a value, and a percentage bonus in ten-thousandths. The server uses this class, too, so it must
 * not import any screens.
 */
import { eAttributeType } from '../../core/defs/eAttributeType';
import type { Dictionary } from '../../framework/Dictionary';
import type { FightAttrShowVO } from './FightAttrShowVO';
import { FightAttrVO } from './FightAttrVO';

/** One entry in the `effect` column of a data table. */
export type EffectRow = readonly [type: number, value: number, ratio?: number];

const { minAtk, maxAtk, minHp, maxHp, atkPercent, hpPercent } = eAttributeType;
/** Maps attack and health to the percentage attributes that raise them. */
const raisedBy: Partial<Record<number, eAttributeType>> = {
  [minAtk]: atkPercent,
  [maxAtk]: atkPercent,
  [minHp]: hpPercent,
  [maxHp]: hpPercent,
};

export class FightAttributionVO {
  private readonly entries = new Map<number, FightAttrVO>();

  /** Returns the sum of all `rows`, multiplied by `level`. */
  static parseByArr(rows: readonly EffectRow[] | null | undefined, level = 1) {
    const set = new FightAttributionVO();
    for (const [type, value, ratio = 0] of rows || []) set.addValueAndRatio(type, value * level, ratio * level);
    return set;
  }

  static parse(values: Dictionary<FightAttrShowVO>) {
    const set = new FightAttributionVO();
    for (const { attrRefId, attrNum } of values.values()) set.addValueAndRatio(attrRefId, attrNum, 0);
    return set;
  }

  static sum(sets: Iterable<FightAttributionVO | null | undefined>) {
    const total = new FightAttributionVO();
    for (const set of sets) if (set) total.addTo(set);
    return total;
  }

  get attrs(): FightAttrVO[] {
    return [...this.entries.values()];
  }

  addTo(other: FightAttributionVO) {
    for (const { attrRefId, attrNum, tenThousand } of other.entries.values())
      this.addValueAndRatio(attrRefId, attrNum, tenThousand);
  }

  setValue(type: number, value: number) {
    this.setValueAndRatio(type, value, 0);
  }

  setValueAndRatio(type: number, value: number, ratio: number) {
    this.entries.set(type, new FightAttrVO(type, value, ratio));
  }

  addValueAndRatio(type: number, value: number, ratio: number) {
    const present = this.entries.get(type);
    if (present) this.setValueAndRatio(type, present.attrNum + value, present.tenThousand + ratio);
    else this.setValueAndRatio(type, value, ratio);
  }

  /** Returns the attribute of this type. If `entries` doesn't contain it, returns a new one with the value 0. */
  getAttrVOByType(type: number): FightAttrVO {
    return this.entries.get(type) ?? new FightAttrVO(type);
  }

  /** Returns the attribute's value. If `ratio` is true, returns the fraction by which this set raises the attribute. */
  getFightAttrValue(type: number, ratio = false): number {
    const entry = this.entries.get(type);
    if (!ratio) return (entry?.isRate ? entry.tenThousand : entry?.attrNum) ?? 0;
    if (entry?.isRate) return 0;
    const both = raisedBy[type];
    return ((entry?.tenThousand ?? 0) + ((both && this.entries.get(both)?.tenThousand) ?? 0)) / 10000;
  }

  getNotEmptyAttributions() {
    return this.attrs.filter((entry) => !entry.isEmpty());
  }

  /** Returns the attributes of these types in this order, or all attributes. */
  getAttributions(types: readonly number[] = [...this.entries.keys()]) {
    return types.map((type) => this.getAttrVOByType(type));
  }

  /** Increases the values of this set by the ratios in it, then removes the ratios. */
  calculateSelfRatio() {
    for (const { attrRefId, attrNum, isRate } of this.attrs) {
      const ratio = this.getFightAttrValue(attrRefId, true);
      if (!isRate && ratio) this.setValueAndRatio(attrRefId, attrNum * (1 + ratio), 0);
    }
    this.entries.delete(atkPercent);
    this.entries.delete(hpPercent);
  }
}
