/** Effects of using an item. The values are those of the column `effectType` in the data table `ItemRef`. */
export enum eEFFECT_TYPE {
  /** Trains a talent (staff member). */
  training = 1,
  /** Gives the coins that the player's shops earn in a certain time. */
  hourMake = 2,
  /** Opens a chest and gives the player its contents. */
  treasure = 3,
  /** Gives one item from a chest. The player chooses the item. */
  optionalTreasure = 4,
  IndustryRecruitment = 5,
  /** Gives experience to the player's guild. */
  guildExp = 6,
  PayCard = 7,
  PayCard1 = 8,
  /** Raises the intimacy with a soulmate. */
  intimacy = 9,
  chuyouquan = 10,
}
