/** Kinds of earnings that a panel can explain. */
export enum EOutputEffectTpisType {
  /** Earnings of a team in the guild war (商会争锋). */
  type5 = 5,
}
