/** State of a reward in the first-payment packs. Each pack has a reward for each of three days. */
export enum eFirstStatu {
  /** The player hasn't bought the pack, or the day of the reward hasn't come. */
  notReceive = 0,
  canReceive = 1,
  isReceive = 2,
}
