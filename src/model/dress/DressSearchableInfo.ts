/** An entry of any list that can be searched: a garment's row, or what the wardrobe and the shops list. */
export interface Searchable {
  refId?: number;
  /** Of goods: the garment that is sold. */
  clothingRefId?: number;
  itemRefId?: number;
}

export class DressSearchableInfo {
  constructor(readonly id: number) {}

  static parse(list: readonly (Searchable | number)[]): DressSearchableInfo[] {
    return list.map((entry) => {
      if (typeof entry === 'number') return new DressSearchableInfo(entry);
      return new DressSearchableInfo(entry.clothingRefId ?? entry.itemRefId ?? entry.refId ?? 0);
    });
  }
}
