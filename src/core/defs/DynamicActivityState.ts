/** The phases of an activity; an activity before "closed" is still shown. */
export enum DynamicActivityState {
  notOpen = 0,
  notStart = 1,
  ongoing = 2,
  rewarding = 3,
  rewardEnd = 4,
  activityEnd = 5,
  closed = 6,
}
