/** Whether a talent (staff member) can join the battle team (`upper`) or leave it (`lower`). */
export enum eBATTLE {
  upper = 0,
  lower = 1,
}
