/** Whether the player can claim a reward. */
export enum eReceiveStatus {
  /** The reward can't be claimed yet. For a monthly card: the player doesn't have the card. */
  notReceive = 0,
  canReceive = 1,
  /** The player has claimed the reward. */
  isReceive = 2,
}
