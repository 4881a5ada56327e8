/**
 * Ids of the reward groups: lists from which one item is drawn as a reward. In an item string (items as text), "2_12_1"
 * draws one item from group 12.
 */
export enum RewardGroup {
  OpeningGifts = 1,
  PlainVehicles = 11,
  Medicines = 12,
  StrongMedicines = 13,
  /** Additional items that players get for selling a new product. */
  Sales = 21,
}
