/** Tabs of the dialog for red packets (红包), with which players give diamonds to each other. */
export enum PacketTab {
  Take = 0,
  HandOut = 1,
  Board = 2,
  Records = 3,
}
