/** Whether the player gives a word to a friend or asks a friend for a word, in the word collection activity (集字纳福). */
export enum ECollectWordGiveOrAsk {
  Give = 0,
  Ask = 1,
}
