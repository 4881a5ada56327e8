/** The pages of the house-elite offer. */
export enum eHouseElite {
  HouseElite1 = 1,
  HouseElite2 = 2,
  HouseElite3 = 3,
  HouseElite4 = 4,
}
