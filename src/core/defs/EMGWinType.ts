/** Screens that open when the client sends itself a notification such as `Open_Login`. */
export enum EMGWinType {
  Login = 1,
  GameTips = 2,
  GoodsTip = 3,
  GoodsSaleTip = 4,
  GoodsUseTip = 5,
  RewardGet = 6,
}
