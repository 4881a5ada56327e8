/** Sorts arrays by three sort keys that their elements provide. */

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
  /** Sorts the array by `getSortKey`, `getSortKey1` and `getSortKey2` of its elements, in ascending order. */
  static sortThreeKey<T extends Sortable>(list: T[]): T[] {
    return CommonSortUtil.sortTwoKey(list, []);
  }

  /**
   * Sorts the array by `getSortKey`, `getSortKey1` and `getSortKey2` of its elements. `descending` has a flag for each
   * of these keys: true if the largest value comes first.
   */
  static sortTwoKey<T extends Sortable>(list: T[], descending: readonly boolean[]): T[] {
    // Sorts by the most important key last, because each sort keeps the order of elements with equal keys.
    for (let i = keys.length - 1; i >= 0; i--) CommonSortUtil.sortKeyNameFunc(list, keys[i], descending[i]);
    return list;
  }

  static sortKeyNameFunc<T>(list: T[], key: Key<T>, descending = false): T[] {
    return list.sort((a, b) => (descending ? key(b) - key(a) : key(a) - key(b)));
  }
}
