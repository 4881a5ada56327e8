/** The pages of the sky gift. */
export enum eSkyGiftType {
  SkyGiftType1 = 1,
  SkyGiftType2 = 2,
  SkyGiftType3 = 3,
  SkyGiftType4 = 4,
  SkyGiftType5 = 5,
  SkyGiftType6 = 6,
  SkyGiftType7 = 7,
  SkyGiftType8 = 8,
  SkyGiftType9 = 9,
}
