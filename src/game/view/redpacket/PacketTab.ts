/** The pages of the red packets' dialog. */
export enum PacketTab {
  Take = 0,
  HandOut = 1,
  Board = 2,
  Records = 3,
}
