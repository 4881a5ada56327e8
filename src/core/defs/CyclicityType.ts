/**
 * Tab pages of the lantern fair, a timed activity (走马灯会). Each number is also the page's feature id, so don't give it
 * to another feature in `eFnId`.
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
