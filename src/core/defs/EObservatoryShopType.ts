/** What an observatory's shop rows are for. */
export enum EObservatoryShopType {
  /** The first one is the pack on the main screen. */
  Gift = 1,
  Star = 2,
}
