/**
 * Bonuses that talents (staff members) get when the player collects furniture for the manor, as numbers and as text.
 */
import { eAttributeType } from '../../core/defs/eAttributeType';
import { Lang } from '../../core/text/Lang';
import { type EffectRow, FightAttributionVO } from '../talent/FightAttributionVO';

const { minAtk, minHp } = eAttributeType;

/**
 * Attributes in the text about furniture bonuses, with their labels. `maxAtk` and `maxHp` are left out, because they
 * always get the same bonuses as `minAtk` and `minHp`.
 */
const lines = [
  [minAtk, Lang.p405],
  [minHp, Lang.p406],
] as const;

export class ManorPropUtil {
  static getProp(effect: readonly EffectRow[] | undefined, level: number) {
    return FightAttributionVO.parseByArr(effect, level);
  }

  static getPropDesc(total: FightAttributionVO): [name: string, value: string][] {
    return lines.map(([type, name]) => [name, `+${total.getAttrVOByType(type).attrNum}`]);
  }
}
