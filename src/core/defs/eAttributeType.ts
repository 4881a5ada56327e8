/** Attributes of talents (staff members). Data tables use these numbers. */
export enum eAttributeType {
  /** Raises the income of the shop where the talent (staff member) works. */
  operate = 1,
  minAtk = 2,
  maxAtk = 3,
  minHp = 4,
  maxHp = 5,
  crit = 6,
  /** Protects against critical hits. */
  def = 7,
  /** Raises the damage that the talent (staff member) does in battle. */
  damageAdd = 8,
  /** Lowers the damage that the talent (staff member) takes in battle. */
  damageDel = 9,
  atkPercent = 10,
  hpPercent = 11,
  /** Total strength of the talent (staff member). */
  power = 99,
}
