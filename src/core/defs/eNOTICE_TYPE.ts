/** The kinds of notice, by the number that the back office gives them. */
export enum eNOTICE_TYPE {
  GAME = 1,
  LOGIN = 2,
  ROLL_SYSTEM = 3,
  ROLL_CUSTOM = 4,
  CHANNEL = 5,
  GROUP_CHANNEL = 6,
  ACTIVITY_NOTICE = 7,
}
