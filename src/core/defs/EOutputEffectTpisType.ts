/** Kinds of earnings for which a pop-up lists all bonuses. */
export enum EOutputEffectTpisType {
  /** Earnings of a team in the guild war (商会争锋). */
  type5 = 5,
}
