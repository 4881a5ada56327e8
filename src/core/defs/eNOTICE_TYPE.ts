/** Types of notices for players. The web server that sends the notices uses the same numbers. */
export enum eNOTICE_TYPE {
  /** Shown in a dialog during the game, for example to announce activities. */
  GAME = 1,
  /** Shown on the login screen. */
  LOGIN = 2,
  /** Notice that scrolls across the screen. */
  ROLL_SYSTEM = 3,
  /** Text that scrolls across the screen, for example a player's message. */
  ROLL_CUSTOM = 4,
  /** Notice that is shown only on one platform (app store or website). */
  CHANNEL = 5,
  /** Notice that is shown only on some platforms (app stores or websites). */
  GROUP_CHANNEL = 6,
  ACTIVITY_NOTICE = 7,
}
