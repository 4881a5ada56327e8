/** How a battle ended. */
export enum ResultType {
  lose = 1,
  win = 2,
}
