/** The month cards. */
export enum eMonthCardType {
  silver = 1,
  gold = 2,
  life = 3,
  eternalGoldDiamond = 4,
  lifePrivilege = 5,
}
