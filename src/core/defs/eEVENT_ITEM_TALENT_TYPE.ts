/** Screen that shows a shop's slot for a talent (staff member). */
export enum eEVENT_ITEM_TALENT_TYPE {
  /** Dialog where the player puts talents (staff members) into a shop's slots. A tap on an empty slot does nothing. */
  talent = 0,
  /**
   * Screen that shows a shop's slots for talents (staff members). A tap on an empty slot opens the dialog where the
   * player chooses a talent.
   */
  building = 1,
}
