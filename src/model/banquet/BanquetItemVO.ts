/** A place at the banquet. */
export interface BanquetItemVO {
  /** The title that goes with it. */
  index: number;
  /** Of who holds it; empty while nobody does. */
  name: string;
  prestige: number;
  clothingRefId: readonly number[];
}
