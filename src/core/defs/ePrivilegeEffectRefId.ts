/** The privilege-card effects that code names, by ref id. */
export enum ePrivilegeEffectRefId {
  Privige4 = 4,
  Privige5 = 5,
  Privige6 = 6,
  Privige12 = 12,
  Privige14 = 14,
}
