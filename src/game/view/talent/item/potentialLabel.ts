/** Names of the attributes that the player can raise on a talent's (staff member's) star maps. */
import { eAttributeType } from '../../../../core/defs/eAttributeType';
import { Lang } from '../../../../core/text/Lang';
import type { FightAttrVO } from '../../../../model/talent/FightAttrVO';

const names: Record<number, string> = {
  [eAttributeType.crit]: Lang.t19,
  [eAttributeType.def]: Lang.t20,
  [eAttributeType.damageAdd]: Lang.t21,
  [eAttributeType.damageDel]: Lang.t22,
};

export const potentialLabel = ({ attrRefId, attrName }: FightAttrVO) => `${names[attrRefId] ?? attrName}:`;
