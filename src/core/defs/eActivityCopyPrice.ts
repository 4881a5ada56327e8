/** What gets dearer with each purchase: the "type" column of the price table. */
export enum eActivityCopyPrice {
  colouredGlaze = 1,
  globalTalentStrength = 2,
  signIn = 3,
  /** One more plan for the player's outfits. */
  outfitPlan = 4,
}
