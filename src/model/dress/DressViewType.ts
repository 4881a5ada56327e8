/** Why a garment's page is shown. */
export enum DressViewType {
  Normal = 1,
  /** It was just gained. */
  GetSuit = 2,
  /** It was drawn, in the limited draw or from the wish tree. */
  LimitLottery = 3,
  WishTree = 4,
}
