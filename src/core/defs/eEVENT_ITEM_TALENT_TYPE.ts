/** Screen that shows a shop's slot for a talent (staff member). */
export enum eEVENT_ITEM_TALENT_TYPE {
  /** The dialog in which the player chooses talents for the shop. A tap on an empty slot does nothing there. */
  talent = 0,
  /** Any other screen. A tap on an empty slot opens the dialog for choosing talents. */
  building = 1,
}
