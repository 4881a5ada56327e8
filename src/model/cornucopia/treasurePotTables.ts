/**
 * Data tables of the treasure pots (聚宝盆, 招财盆). A pot fills with diamonds either when players pay real money or when
 * they spend diamonds.
 */
export enum PotType {
  Recharge = 1,
  Spend = 2,
}

export interface TreasurePotRef {
  refId: number;
  /** Product that players buy once, to be able to take diamonds out of the pot. */
  productId: number;
  /** How many diamonds the pot can hold until the player has bought it. */
  notActiveLimit: number;
  type: PotType;
  /** How many spent diamonds, or how much VIP experience from payments, add one diamond to the pot. */
  ratio: number;
}

declare global {
  interface ActivityTables {
    treasurePotRef: TreasurePotRef;
  }
}
