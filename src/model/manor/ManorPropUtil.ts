/** What a collection gives at a level, as numbers and as texts. */
import { eAttributeType } from '../../core/defs/eAttributeType';
import { Lang } from '../../core/text/Lang';
import { type EffectRow, FightAttributionVO } from '../talent/FightAttributionVO';

const { minAtk, minHp } = eAttributeType;

/** Upper ends of ranges are raised like the lower ones, and need no line of their own. */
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
