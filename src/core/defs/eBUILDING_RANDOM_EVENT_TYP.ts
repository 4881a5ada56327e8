/** Types of visitors in the council hall, where players help visitors and get rewards. */
export enum eBUILDING_RANDOM_EVENT_TYP {
  /** The player chooses one of two answers. */
  choice = 1,
  /** The player sends a talent (staff member) on a mission, which may fail. */
  talent = 2,
  /** The visitor thanks the player with a reward. */
  thank = 3,
}
