/** What the list of timed activities tells the features. */
export enum DynamicActivityNames {
  /** The list was replaced. */
  ACTIVITY_ALL_REFRESH = 'ACTIVITY_ALL_REFRESH',
  /** With the activity's id. */
  ACTIVITY_ADD = 'ACTIVITY_ADD',
  /** With the activity's record. */
  ACTIVITY_ADD_UPDATE = 'ACTIVITY_ADD_UPDATE',
  /** With the types of the activities that now give their rewards. */
  ACTIVITY_REWARDING = 'ACTIVITY_REWARDING',
  /** With the removed record. */
  ACTIVITY_REMOVE = 'ACTIVITY_REMOVE',
}
