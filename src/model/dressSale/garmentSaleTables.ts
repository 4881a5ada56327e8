/**
 * Data tables of the clothing sale (霓裳特卖), where players buy single garments. The server sends these tables with the
 * activity.
 */
export interface GarmentShopConfigRef {
  refId: number;
  /** How many garments each player can buy in the sale. */
  activeCount: number;
}

export interface GarmentTabRef {
  refId: number;
  name: string;
}

export interface GarmentShopRef {
  refId: number;
  /** ID of the tab that contains the offer. */
  area: number;
  /** Items that the player gets. The first one is the garment. */
  reward: string;
  /** Price in tickets, as an item string. Empty if the garment is only sold for real money. */
  cost: string;
  /**
   * ID of the product that players buy with real money to get the garment, or 0 if the garment is only sold for
   * tickets.
   */
  productId: number;
}

declare global {
  interface ActivityTables {
    garmentShopConfigRef: GarmentShopConfigRef;
    garmentTabRef: GarmentTabRef;
    garmentShopRef: GarmentShopRef;
  }
}
