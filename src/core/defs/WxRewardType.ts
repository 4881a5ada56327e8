/** The rewards for using a host's platform functions. */
export enum WxRewardType {
  subscribe = 1,
  addDesktop = 2,
  addApplets = 3,
  bindPhone = 4,
}
