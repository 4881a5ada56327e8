/** Whether the player can do something: not allowed, possible, or already done. */
export enum ECommonState {
  No = 0,
  Can = 1,
  Already = 2,
}
