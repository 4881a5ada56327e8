/** Whether the player puts a talent (staff member) into a shop (`up`) or takes them out of it (`down`). */
export enum eUP_AND_DOWN {
  up = 1,
  down = 2,
}
