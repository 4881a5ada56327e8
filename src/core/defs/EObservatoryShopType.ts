/** Kinds of offers in the shop of the observatory feature (观星), where players win a suit. */
export enum EObservatoryShopType {
  /** Pack that is sold in a dialog of its own. If there are several packs, only the first one is shown. */
  Gift = 1,
  /** Offers in the observatory's shop dialog, such as stars. */
  Star = 2,
}
