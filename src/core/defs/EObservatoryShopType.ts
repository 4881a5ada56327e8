/** Kinds of offers in the shop of the observatory feature (观星), where players win a suit. */
export enum EObservatoryShopType {
  /** Packs. The first pack is sold on the observatory's main screen. */
  Gift = 1,
  /** Offers on the shop's own screen. */
  Star = 2,
}
