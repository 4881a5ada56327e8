/** Purchases that cost more each time: the `type` column of the price table. */
export enum eActivityCopyPrice {
  /** Replaces a shop's items for tickets, without a daily limit. Must have the same number as `eShopType.Talent`. */
  shopTicket = 1,
  /** One more visit to famous talents. */
  globalTalentStrength = 2,
  /** Claims the reward of a missed sign-in day. */
  signIn = 3,
  /** One more slot for saved outfits. */
  outfitPlan = 4,
  /** Replaces the items in a shop for dream suits. */
  colouredGlaze = 5,
  /** Replaces a shop's items for diamonds. */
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
