/** Feature ids of the screens in `EMGWinType`. They are negative, so that they differ from the ids in `eFnId`. */
export enum EMGFnId {
  RewardGet = -6,
  GoodsUseTip = -5,
  GoodsSaleTip = -4,
  GoodsTip = -3,
  GameTips = -2,
  Login = -1,
  MainCity = 0,
}
