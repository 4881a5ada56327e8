/** The phases of an activity, in the order in which they come; before "closed" it is still shown. */
export enum DynamicActivityState {
  notOpen = 0,
  notStart = 1,
  ongoing = 2,
  activityEnd = 3,
  rewarding = 4,
  rewardEnd = 5,
  closed = 6,
}
