/** Results of a battle. */
export enum ResultType {
  lose = 1,
  win = 2,
}
