/** State of a shop that the player can buy to earn coins. */
export enum eBUILDING_INDUSTRY_STATE {
  /** The shop can't be bought yet. */
  notUnlock = 0,
  /** The shop is for sale. */
  canUnlock = 1,
  /** The player owns the shop. */
  isUnlock = 2,
}
