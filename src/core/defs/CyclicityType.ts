/**
 * Tab pages of the lantern fair, a timed activity (走马灯会). Each number is also the feature id of the page, so `eFnId`
 * must not contain the same number.
 */
export enum CyclicityType {
  login = 26081,
  shop = 26082,
  task = 26083,
  summon = 26084,
  treasureRank = 26085,
  investment = 26086,
  charge = 26087,
  treasure = 26088,
  collect = 26089,
}
