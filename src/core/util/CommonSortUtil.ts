/** Sorts lists in place by the keys that their elements name. */
export interface Sortable {
  getSortKey(): number;
  getSortKey1(): number;
  getSortKey2(): number;
}

type Key<T> = (element: T) => number;

const keys: readonly Key<Sortable>[] = [
  (element) => element.getSortKey(),
  (element) => element.getSortKey1(),
  (element) => element.getSortKey2(),
];

export class CommonSortUtil {
  /** The smallest first. */
  static sortThreeKey<T extends Sortable>(list: T[]): T[] {
    return CommonSortUtil.sortTwoKey(list, []);
  }

  /** A direction for each key: true puts the largest first. */
  static sortTwoKey<T extends Sortable>(list: T[], descending: readonly boolean[]): T[] {
    // Sorting keeps the order of equals, so the key that matters most comes last.
    for (let i = keys.length - 1; i >= 0; i--) CommonSortUtil.sortKeyNameFunc(list, keys[i], descending[i]);
    return list;
  }

  static sortKeyNameFunc<T>(list: T[], key: Key<T>, descending = false): T[] {
    return list.sort((a, b) => (descending ? key(b) - key(a) : key(a) - key(b)));
  }
}
