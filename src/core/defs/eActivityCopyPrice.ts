/** Purchases whose price rises each time: column `type` of the data table `ActivityCopyPriceRef`. */
export enum eActivityCopyPrice {
  /**
   * Replaces the random items in a shop. Costs tickets, and has no daily limit. Must equal `eShopType.Talent`, because
   * `ShopRefreshInfo` compares the two.
   */
  shopTicket = 1,
  /** Buys one more visit to a famous talent. */
  globalTalentStrength = 2,
  /** Claims the reward of a missed sign-in day. */
  signIn = 3,
  /** Buys one more slot for saved outfits. */
  outfitPlan = 4,
  /** Replaces the clothes for sale in the cloud pavilion (云想阁), a clothes shop. */
  colouredGlaze = 5,
  /** Replaces the random items in a shop, for diamonds. */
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
