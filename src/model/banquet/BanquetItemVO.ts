/** Guest at the winners' banquet (名流宴). There is one for each title that contest winners get. */
export interface BanquetItemVO {
  /** Id of the guest's title. */
  index: number;
  /** Name of the winner, empty if nobody has the title now. */
  name: string;
  /** Power of the winner, despite the name. */
  prestige: number;
  clothingRefId: readonly number[];
}
