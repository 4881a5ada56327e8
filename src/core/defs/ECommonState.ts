/** What can be done with something. */
export enum ECommonState {
  No = 0,
  Can = 1,
  Already = 2,
}
