/** Whose output a panel explains. */
export enum EOutputEffectTpisType {
  /** Of a team in the war of the cities. */
  type5 = 5,
}
