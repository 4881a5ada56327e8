/** Guest at the winners' banquet (名流宴). There is one for each title that contest winners get. */
export interface BanquetItemVO {
  /** Id of the guest's title. */
  index: number;
  /** Name of the player who holds the title. Empty if nobody holds it. */
  name: string;
  /** Power of the winner, despite the name. */
  prestige: number;
  clothingRefId: readonly number[];
}
