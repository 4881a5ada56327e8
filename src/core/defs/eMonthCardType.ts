/** Monthly cards: players buy a card once and get daily rewards and bonuses while it lasts. Some cards never end. */
export enum eMonthCardType {
  silver = 1,
  gold = 2,
  life = 3,
  eternalGoldDiamond = 4,
  lifePrivilege = 5,
}
