/** What the garment sale brings with its activity. */
export interface GarmentShopConfigRef {
  refId: number;
  /** Pieces that one player can buy. */
  activeCount: number;
}

export interface GarmentTabRef {
  refId: number;
  name: string;
}

export interface GarmentShopRef {
  refId: number;
  /** Its tab. */
  area: number;
  /** The first item is the garment. */
  reward: string;
  /** For which it can be redeemed; empty for money only. */
  cost: string;
  /** 0 if it isn't sold for money. */
  productId: number;
}

declare global {
  interface ActivityTables {
    garmentShopConfigRef: GarmentShopConfigRef;
    garmentTabRef: GarmentTabRef;
    garmentShopRef: GarmentShopRef;
  }
}
