/** Items that testers can give themselves in the test console (GM), by type or by name. */
import { type ItemRef, ItemRefMgr } from '../../core/config/ItemRefMgr';
import { eITEM_TYPE } from '../../core/defs/eITEM_TYPE';

export type GmItemRow = Pick<ItemRef, 'refId' | 'name'>;

export class GmUtils {
  /** Means all types in `getTypeList`. The tab 全部 (all) has type 0, so `GmView` replaces 0 with this value. */
  static readonly ALL = -1;
  /**
   * Item types with their labels, in the order of the tabs. The last tab also contains all types that have no tab of
   * their own.
   */
  static readonly types: readonly (readonly [type: number, label: string])[] = [
    [0, '全部'],
    [eITEM_TYPE.item, '道具'],
    [eITEM_TYPE.vehicle, '座驾'],
    [eITEM_TYPE.clothes, '服装'],
    [eITEM_TYPE.talent, '人才'],
    [15, '家具'],
    [eITEM_TYPE.suit, '套装'],
    [eITEM_TYPE.pet, '灵宠'],
    [30, '装备'],
    [eITEM_TYPE.other, '其他'],
  ];

  private static lists = new Map<number, GmItemRow[]>();

  static setTypeList() {
    const known = new Set(GmUtils.types.map(([type]) => type));
    const all = ItemRefMgr.it.getItemRefsAll();
    GmUtils.lists = new Map([[GmUtils.ALL, [...all]]]);
    for (const row of all) {
      const type = known.has(row.type) ? row.type : eITEM_TYPE.other;
      const list = GmUtils.lists.get(type);
      if (list) list.push(row);
      else GmUtils.lists.set(type, [row]);
    }
  }

  static getTypeList(type: number): readonly GmItemRow[] {
    return GmUtils.lists.get(type) ?? [];
  }

  /** Returns the items whose name contains the text, or whose ID equals it. */
  static getNameList(text: string) {
    const part = text.trim();
    return GmUtils.getTypeList(GmUtils.ALL).filter(({ refId, name }) => name.includes(part) || String(refId) === part);
  }

  static addItemGm(refId: number) {
    return `addItem,${refId},1`;
  }

  static combinationItemGm(refId: number) {
    return `1_${refId}_1`;
  }
}
