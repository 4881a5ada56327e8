/** The pages of the cyclic activity; each number is also the function id of its page, so it must not be one of eFnId. */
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
