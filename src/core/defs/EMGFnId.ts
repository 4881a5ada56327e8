/** Feature ids of the screens in `EMGWinType`. They are negative, unlike the ids in the data table. */
export enum EMGFnId {
  RewardGet = -6,
  GoodsUseTip = -5,
  GoodsSaleTip = -4,
  GoodsTip = -3,
  GameTips = -2,
  Login = -1,
  MainCity = 0,
}
