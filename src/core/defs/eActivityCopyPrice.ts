/** What gets dearer with each purchase: the "type" column of the price table. */
export enum eActivityCopyPrice {
  /** Drawing a shop's goods anew with tickets: the number of `eShopType.Talent`, which never runs out. */
  shopTicket = 1,
  globalTalentStrength = 2,
  signIn = 3,
  /** One more plan for the player's outfits. */
  outfitPlan = 4,
  colouredGlaze = 5,
  /** Drawing a shop's goods anew with diamonds. */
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
  /** More duels in the auditions. */
  audition = 31,
}
