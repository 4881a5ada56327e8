/** Phases of a timed activity, in chronological order. A closed activity is removed from the client. */
export enum DynamicActivityState {
  notOpen = 0,
  notStart = 1,
  ongoing = 2,
  activityEnd = 3,
  rewarding = 4,
  rewardEnd = 5,
  closed = 6,
}
