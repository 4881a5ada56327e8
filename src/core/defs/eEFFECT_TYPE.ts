/** What an item does when used: the item table's "effectType" column. */
export enum eEFFECT_TYPE {
  training = 1,
  hourMake = 2,
  treasure = 3,
  optionalTreasure = 4,
  IndustryRecruitment = 5,
  guildExp = 6,
  PayCard = 7,
  PayCard1 = 8,
  intimacy = 9,
  chuyouquan = 10,
}
