/** Kinds of offers in the observatory's shop. */
export enum EObservatoryShopType {
  /** Packs. The observatory's main screen sells the first one. */
  Gift = 1,
  /** Offers on the shop's own screen. */
  Star = 2,
}
