/** Screen that shows a shop's slot for a talent (staff member). */
export enum eEVENT_ITEM_TALENT_TYPE {
  /** The dialog in which the player chooses talents for the shop. A tap on an empty slot does nothing there. */
  talent = 0,
  /** Any screen except the dialog for choosing talents. A tap on an empty slot opens that dialog. */
  building = 1,
}
