/**
 * Purchases whose price rises each time. The values are those of the column `type` in the data table
 * `ActivityCopyPriceRef`.
 */
export enum eActivityCopyPrice {
  /**
   * Replaces the items on sale in a shop with other random ones. The player pays tickets for this, without a daily
   * limit. The value must equal `eShopType.Talent`, because `ShopRefreshInfo` compares the two.
   */
  shopTicket = 1,
  /** Buys one more visit to a famous character (君山会), whom players visit for rewards. */
  globalTalentStrength = 2,
  /** Claims the sign-in reward of a day that the player has missed. */
  signIn = 3,
  /** Buys one more slot for saved outfits. */
  outfitPlan = 4,
  /** Replaces the clothes on sale in the cloud pavilion (云想阁) with others. The player pays for this. */
  colouredGlaze = 5,
  /** Replaces the items on sale in a shop with other random ones. The player pays diamonds for this. */
  shopDiamond = 6,
  stamina = 7,
  postcard = 8,
  contract = 9,
  bargain = 10,
  /** Buys more votes in the fashion competition. */
  competitionLike = 11,
  guildTrial = 12,
  stallStrength = 13,
  investment = 20,
  /** Buys more attempts at outfit duels, where two players compete with their clothes. */
  audition = 31,
}
