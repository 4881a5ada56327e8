/** The detail dialog that a click on an item box opens. */
export enum eITEM_SHOW_DIALOG_TYPE {
  curr = 0,
}
