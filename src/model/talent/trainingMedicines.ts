/**
 * Medicines that raise the attributes of talents (staff members). Their `effectValue` is an attribute type and the
 * increase, joined by "_".
 */
import { type ItemRef, ItemRefMgr } from '../../core/config/ItemRefMgr';
import { eAttributeType } from '../../core/defs/eAttributeType';
import { eEFFECT_TYPE } from '../../core/defs/eEFFECT_TYPE';
import { Vector } from '../../framework/Vector';

const { operate, minAtk, maxAtk, minHp, maxHp } = eAttributeType;
const trained = [operate, minAtk, maxAtk, maxHp, minHp];

/** Returns the ids of all medicines, by the type of the attribute that they raise. */
export function trainingMedicines() {
  const medicines = Vector.create<number[]>();
  for (const type of trained) medicines.set(type, []);
  for (const row of ItemRefMgr.it.getItemRefsAll()) {
    if (row.effectType === eEFFECT_TYPE.training) medicines.get(doseOf(row).attrType)?.push(row.refId);
  }
  return medicines;
}

export function doseOf({ effectValue }: Pick<ItemRef, 'effectValue'>) {
  const [attrType, amount] = effectValue.split('_').map(Number);
  return { attrType, amount };
}
