/** Events after which the player is offered a triggered pack (机缘礼包): items that are sold only for a short time. */
export enum ELimitCustom {
  Custom1 = 1,
  Custom2 = 2,
  Custom3 = 3,
  Custom4 = 4,
  Custom5 = 5,
  Custom6 = 6,
  Custom7 = 7,
  /** The player has tapped the main task that the pack's data row names. */
  Custom8 = 8,
  Custom9 = 9,
  Custom10 = 10,
  Custom11 = 11,
  Custom12 = 12,
  Custom13 = 13,
  Custom14 = 14,
  Custom15 = 15,
  Custom16 = 16,
  Custom17 = 17,
  Custom18 = 18,
  Custom19 = 19,
  /** The player has lost a battle. */
  Custom20 = 20,
  /** The player has too few of the item that the pack's data row names. */
  Custom21 = 21,
  /** The player lacks items to upgrade a skill of a talent (staff member). */
  Custom22 = 22,
  Custom23 = 23,
}
