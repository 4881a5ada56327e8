/** Entry of any list of clothes that the player can search, such as a wardrobe or a shop. */
export interface Searchable {
  refId?: number;
  /** ID of the garment. Only needed if `refId` is the ID of something else, such as a shop offer for the garment. */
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
