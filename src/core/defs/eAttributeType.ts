/** The fight attributes, by their code in the configuration tables. */
export enum eAttributeType {
  operate = 1,
  minAtk = 2,
  maxAtk = 3,
  minHp = 4,
  maxHp = 5,
  crit = 6,
  def = 7,
  damageAdd = 8,
  damageDel = 9,
  atkPercent = 10,
  hpPercent = 11,
  power = 99,
}
