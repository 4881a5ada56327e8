/** The ranked activities that code names. */
export enum ERankActivityType {
  /** The observatory's. */
  type24 = 24,
}
