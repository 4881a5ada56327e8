/** The tabs of the task screen. */
export enum TaskTabType {
  DAILY = 0,
  ACHIEVEMENT = 1,
}
