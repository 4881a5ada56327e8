/**
 * Attributes of talents (staff members) that medicines can raise, in the order in which screens list them. `cap` is the
 * column in `TalentTrainingRef` that contains the limit.
 */
import { eAttributeType } from '../../core/defs/eAttributeType';
import { Lang } from '../../core/text/Lang';

export const trainedAttributes = [
  { type: eAttributeType.operate, name: Lang.p404, cap: 'operate' },
  { type: eAttributeType.minAtk, name: Lang.p336, cap: 'atkLowerLimitMax' },
  { type: eAttributeType.maxAtk, name: Lang.p337, cap: 'atkUpperLimitMax' },
  { type: eAttributeType.minHp, name: Lang.p338, cap: 'hpLowerLimitMax' },
  { type: eAttributeType.maxHp, name: Lang.p339, cap: 'hpUpperLimitMax' },
] as const;

export const trainedAttribute = (type: number) => trainedAttributes.find((attribute) => attribute.type === type);
