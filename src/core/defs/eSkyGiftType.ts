/** Tabs of the sky gift activity (天赐福礼), in which players draw prizes. */
export enum eSkyGiftType {
  /** Rewards for the number of prize draws. */
  SkyGiftType1 = 1,
  /** Rewards for spent diamonds. */
  SkyGiftType2 = 2,
  /** Rewards for the number of days on which the player has paid. */
  SkyGiftType3 = 3,
  /** Daily tasks. */
  SkyGiftType4 = 4,
  /** Tasks that the player does only once, such as hiring workers. */
  SkyGiftType5 = 5,
  /** Rewards for the sum of all payments. */
  SkyGiftType6 = 6,
  /** Packs of items that the player can buy. */
  SkyGiftType7 = 7,
  /** Prize draws. */
  SkyGiftType8 = 8,
  /** Exchange of items that players have won in the prize draws. */
  SkyGiftType9 = 9,
}
