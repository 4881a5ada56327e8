/** Tabs of the screen for daily tasks and achievements. */
export enum TaskTabType {
  DAILY = 0,
  ACHIEVEMENT = 1,
}
