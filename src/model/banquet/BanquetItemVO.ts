/**
 * Guest at the winners' banquet (名流宴), whom players ask for advice to get a reward. There is one guest for each title
 * that contest winners get.
 */
export interface BanquetItemVO {
  /** Id of the title that this banquet guest holds. */
  index: number;
  /** Name of the player who holds the title. Empty if nobody holds it. */
  name: string;
  /** Power of the player who holds the title, despite the name `prestige`. */
  prestige: number;
  clothingRefId: readonly number[];
}
