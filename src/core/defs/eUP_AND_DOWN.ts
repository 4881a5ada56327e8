/** Whether a talent is seated in a building or taken out. */
export enum eUP_AND_DOWN {
  up = 1,
  down = 2,
}
