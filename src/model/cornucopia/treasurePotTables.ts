/** What the treasure pots bring in their own table. */
export enum PotType {
  Recharge = 1,
  Spend = 2,
}

export interface TreasurePotRef {
  refId: number;
  /** Activates the pot. */
  productId: number;
  /** It holds no more diamonds before that. */
  notActiveLimit: number;
  type: PotType;
  /** What must be spent, or recharged in VIP experience, for each diamond saved. */
  ratio: number;
}

declare global {
  interface ActivityTables {
    treasurePotRef: TreasurePotRef;
  }
}
