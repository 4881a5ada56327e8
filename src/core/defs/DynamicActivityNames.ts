/** Events that are sent when the list of timed activities changes. */
export enum DynamicActivityNames {
  /** Any activity may have changed: listeners check all of them again. */
  ACTIVITY_ALL_REFRESH = 'ACTIVITY_ALL_REFRESH',
  /** An activity has been added. Sent with its id. */
  ACTIVITY_ADD = 'ACTIVITY_ADD',
  /** An activity has been added or updated. Sent with the activity. */
  ACTIVITY_ADD_UPDATE = 'ACTIVITY_ADD_UPDATE',
  /** Some activities have begun to give out rewards. Sent with the types of these activities. */
  ACTIVITY_REWARDING = 'ACTIVITY_REWARDING',
  /** An activity has been removed. Sent with the activity. */
  ACTIVITY_REMOVE = 'ACTIVITY_REMOVE',
}
