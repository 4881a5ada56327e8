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
  /** Maximum number of diamonds in the treasure pot. There is no limit after the player buys `productId`. */
  notActiveLimit: number;
  type: PotType;
  /**
   * How many diamonds the player must spend to add one diamond to the pot. If `type` is `Recharge`, this is how much
   * VIP experience the player must get from payments instead.
   */
  ratio: number;
}

declare global {
  interface ActivityTables {
    treasurePotRef: TreasurePotRef;
  }
}
