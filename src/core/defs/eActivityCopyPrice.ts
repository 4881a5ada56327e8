/** Purchases whose price rises each time: column `type` of the data table `ActivityCopyPriceRef`. */
export enum eActivityCopyPrice {
  /**
   * New items in a shop, paid with tickets and without a daily limit. Must have the same number as `eShopType.Talent`.
   */
  shopTicket = 1,
  /** One more visit to famous talents. */
  globalTalentStrength = 2,
  /** Reward of a missed sign-in day. */
  signIn = 3,
  /** One more slot for saved outfits. */
  outfitPlan = 4,
  /** New items in a shop for dream suits. */
  colouredGlaze = 5,
  /** New items in a shop, paid with diamonds. */
  shopDiamond = 6,
  stamina = 7,
  postcard = 8,
  contract = 9,
  bargain = 10,
  /** More votes in the fashion competition. */
  competitionLike = 11,
  guildTrial = 12,
  stallStrength = 13,
  investment = 20,
  /** More outfit duels in the auditions of the star tower. */
  audition = 31,
}
