/** The tabs at the foot of the main city: the first three show parts of it, the others open screens of their own. */
export enum MainCityTab {
  Home = 0,
  mainShop = 1,
  Building = 2,
  Bag = 3,
  Talent = 4,
  Mainline = 5,
}
