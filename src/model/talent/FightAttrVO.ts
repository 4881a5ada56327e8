/**
 * One attribute in a `FightAttributionVO`, such as attack. It has a fixed value (`attrNum`), and a percentage bonus in
 * ten-thousandths (`tenThousand`): 500 means 5%.
 */
import { eAttributeType } from '../../core/defs/eAttributeType';
import { Lang } from '../../core/text/Lang';
import { MathUtil } from '../../core/util/MathUtil';
import { CmdVehicleRefinementAttrType } from '../../runtime/net/protocol/enums';

const { operate, minAtk, maxAtk, minHp, maxHp, damageAdd, damageDel, atkPercent, hpPercent } = eAttributeType;
const { ATK, HP, OPE } = CmdVehicleRefinementAttrType;

/** Attributes that are percentages, such as the damage bonus. They are stored in `tenThousand`, never in `attrNum`. */
const rates: readonly number[] = [damageAdd, damageDel, atkPercent, hpPercent];
const lowerEndOf: Partial<Record<number, eAttributeType>> = { [maxAtk]: minAtk, [maxHp]: minHp };
const refitOf: Partial<Record<number, CmdVehicleRefinementAttrType>> = {
  [operate]: OPE,
  [minAtk]: ATK,
  [maxAtk]: ATK,
  [minHp]: HP,
  [maxHp]: HP,
};
const percentNames: Partial<Record<number, string>> = { [atkPercent]: Lang.p879, [hpPercent]: Lang.p880 };

export class FightAttrVO {
  attrNum: number;
  tenThousand: number;

  constructor(
    readonly attrRefId: number,
    value = 0,
    ratio = 0,
  ) {
    // Some data tables store percentages as `value`, others as `ratio`. This class always stores them as a ratio.
    this.attrNum = this.isRate ? 0 : value;
    this.tenThousand = this.isRate ? value + ratio : ratio;
  }

  get isRate() {
    return rates.includes(this.attrRefId);
  }

  get attrName(): string {
    return percentNames[this.attrRefId] ?? Lang.propName1[this.attrRefId] ?? '';
  }

  /** For maximum attack and maximum health: type of the matching minimum. For all other attributes: 0. */
  get minRefId(): number {
    return lowerEndOf[this.attrRefId] ?? 0;
  }

  /** True for minimum attack and minimum health. Lists show them in one line with the maximum. */
  get isFilter() {
    return this.attrRefId === minAtk || this.attrRefId === minHp;
  }

  /** Kind of vehicle refit (洗炼) that raises this attribute. Undefined if none does. */
  get vehicleRefAttrType() {
    return refitOf[this.attrRefId];
  }

  get isPercent() {
    return !this.attrNum && this.tenThousand !== 0;
  }

  isEmpty() {
    return !this.attrNum && !this.tenThousand;
  }

  getShowValue(): string {
    return this.isPercent || this.isRate ? this.tenThousandString() : MathUtil.brief(this.attrNum);
  }

  tenThousandString(): string {
    return `${MathUtil.toFixed(this.tenThousand / 100, 2)}%`;
  }
}
