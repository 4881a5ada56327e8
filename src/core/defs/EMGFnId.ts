/** The functions behind the windows of EMGWinType. All lie below "MainCity", apart from those of the function table. */
export enum EMGFnId {
  RewardGet = -6,
  GoodsUseTip = -5,
  GoodsSaleTip = -4,
  GoodsTip = -3,
  GameTips = -2,
  Login = -1,
  MainCity = 0,
}
