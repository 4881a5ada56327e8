/** Kinds of offers in the shop of the observatory feature (观星), where players win a suit. */
export enum EObservatoryShopType {
  /** Pack that is sold in a dialog of its own. If there are several packs, only the first one is shown. */
  Gift = 1,
  /** Pack that is sold in the observatory's shop dialog. Most of these packs contain stars. */
  Star = 2,
}
