/** Whether a word is given or asked for. */
export enum ECollectWordGiveOrAsk {
  Give = 0,
  Ask = 1,
}
