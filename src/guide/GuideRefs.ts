/** Base class for the data tables of the new-player guide. Finds steps by their id or by their group. */
import type { GuideNewRef } from '../core/config/GuideNewRef';
import { RefLoader } from '../core/config/RefLoader';

export abstract class GuideRefs {
  private readonly rows = new Map<number, GuideNewRef>();
  /**
   * A Map keeps its keys in insertion order, so the groups follow each other as they first appear
   * in the table, and each list keeps the table's row order. Nothing here sorts by `order`: the
   * start and end of a group, and `getNextGroup` in the subclass, depend on how the rows are
   * arranged.
   */
  protected readonly groupRows = new Map<number, GuideNewRef[]>();

  constructor(table: string) {
    RefLoader.it.each<GuideNewRef>(table, (row) => {
      this.rows.set(row.refId, row);
      const group = this.groupRows.get(row.group);
      if (group) group.push(row);
      else this.groupRows.set(row.group, [row]);
    });
  }

  getRef(refId: number): GuideNewRef | undefined {
    return this.rows.get(refId);
  }

  getGroupRefs(group: number): readonly GuideNewRef[] {
    return this.groupRows.get(group) ?? [];
  }

  /**
   * Returns one row, not ids. The result is undefined if the step exists but belongs to another
   * group.
   */
  getGroupRefIds(group: number, refId: number): GuideNewRef | undefined {
    return this.getGroupRefs(group).find((row) => row.refId === refId);
  }

  getGroupStart(group: number): GuideNewRef | undefined {
    return this.getGroupRefs(group)[0];
  }

  getGroupEnd(group: number): GuideNewRef | undefined {
    return this.getGroupRefs(group).at(-1);
  }
}
