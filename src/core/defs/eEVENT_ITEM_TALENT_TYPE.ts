/**
 * Place where the client shows a shop's slot for a talent (staff member). It decides what a tap on an empty slot does.
 */
export enum eEVENT_ITEM_TALENT_TYPE {
  /** Dialog where the player chooses talents (staff members) from a list. A tap on an empty slot does nothing. */
  talent = 0,
  /**
   * Screen of the shop itself. A tap on an empty slot opens the dialog where the player chooses talents (staff
   * members).
   */
  building = 1,
}
