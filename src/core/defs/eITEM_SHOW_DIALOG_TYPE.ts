/** Dialog that opens when the player taps an item. There is only one, so this value has no effect. */
export enum eITEM_SHOW_DIALOG_TYPE {
  curr = 0,
}
