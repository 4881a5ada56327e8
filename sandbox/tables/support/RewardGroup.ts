/** The groups that rewards are drawn from, by their number in the tables: "2_12_1" is one draw from the medicines. */
export enum RewardGroup {
  OpeningGifts = 1,
  PlainVehicles = 11,
  Medicines = 12,
  StrongMedicines = 13,
  /** Comes along with a new product's sale. */
  Sales = 21,
}
