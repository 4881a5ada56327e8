/** Actions in the host app for which the player gets a reward. */
export enum WxRewardType {
  subscribe = 1,
  addDesktop = 2,
  addApplets = 3,
  bindPhone = 4,
}
