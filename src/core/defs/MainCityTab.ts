/**
 * Tabs at the bottom of the game's main screen, which shows a city. The first three show parts of the city, the others
 * open screens.
 */
export enum MainCityTab {
  Home = 0,
  /** Street with the player's shops. */
  mainShop = 1,
  /** Street with buildings that open other features. */
  Building = 2,
  Bag = 3,
  Talent = 4,
  Mainline = 5,
}
