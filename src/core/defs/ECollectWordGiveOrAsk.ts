/** Whether the player gives a friend a word or asks for one, in the word collection (集字纳福). */
export enum ECollectWordGiveOrAsk {
  Give = 0,
  Ask = 1,
}
