/** Reasons to open the screen that shows a single garment. */
export enum DressViewType {
  Normal = 1,
  /** The player has just got the garment. */
  GetSuit = 2,
  /** The player has won the garment in the prize draw of the magpie tree (鹊桥许愿). */
  LimitLottery = 3,
  /** The garment was drawn from the wish tree (许愿树). */
  WishTree = 4,
}
