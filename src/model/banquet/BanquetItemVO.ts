/**
 * Guest at the winners' banquet (名流宴), whom players ask for advice to get a reward. There is one guest for each title
 * that contest winners get.
 */
export interface BanquetItemVO {
  /** Id of the guest's title. */
  index: number;
  /** Name of the player who holds the title. Empty if nobody holds it. */
  name: string;
  /** Power of the winner, despite the name. */
  prestige: number;
  clothingRefId: readonly number[];
}
