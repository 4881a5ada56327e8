/** Window that contains a list of chat messages. Only `WIN`, the chat screen, is used. */
export enum eCHAT_WIN {
  PRE = 0,
  WIN = 1,
}
