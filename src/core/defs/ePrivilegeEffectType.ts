/** The privilege-card effects that code names, by type. */
export enum ePrivilegeEffectType {
  Privige7 = 7,
  Privige15 = 15,
}
