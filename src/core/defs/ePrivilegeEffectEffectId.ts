/**
 * Values of the column `effectId` in the data table `PrivilegeEffectRef`, which lists the bonuses of privilege cards.
 */
export enum ePrivilegeEffectEffectId {
  Privige1 = 1,
  Privige2 = 2,
  Privige3 = 3,
  Privige4 = 4,
  Privige5 = 5,
}
