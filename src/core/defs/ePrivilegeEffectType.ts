/** Values of the column `type` in the data table `PrivilegeEffectRef`, which lists the bonuses of privilege cards. */
export enum ePrivilegeEffectType {
  Privige7 = 7,
  Privige15 = 15,
}
