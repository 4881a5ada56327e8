/** Whether a talent joins the battle line or leaves it. */
export enum eBATTLE {
  upper = 0,
  lower = 1,
}
