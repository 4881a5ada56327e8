/** The manor's furniture: what she owns and still has to place, what is new, and how the kinds hang together. */
import { NotifyName } from '../../core/defs/NotifyName';
import { groupBy } from '../../core/util/groupBy';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { single } from '../../framework/single';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ItemUtils } from '../item/ItemUtils';
import { type FurnitureRef, type FurnitureTypeRef, ManorRefMgr } from './config/ManorRefMgr';
import type { ManorDecoration } from './ManorDecoration';
import { mayBeIn } from './roomContent';

const ALL = 0;

/** How kinds of furniture hang together: reckoned once from the tables. */
class FurnitureKinds {
  static get it() {
    return single(this);
  }

  private readonly rows = ManorRefMgr.it.getfurnitureTypeRefs();
  /** Parent types with their names, in the order of their first type. */
  readonly parents = new Map(
    [...this.rows].sort((a, b) => a.refId - b.refId).map(({ type, name2 }) => [Number(type), name2]),
  );
  readonly types: ReadonlyMap<number, FurnitureTypeRef[]> = groupBy(this.rows, ({ type }) => type);
  readonly furniture: ReadonlyMap<number, FurnitureRef[]> = groupBy(
    ManorRefMgr.it.getFurnitureRefs(),
    ({ type }) => type,
  );
}

export abstract class ManorFurnitureProxy extends BaseProxy {
  /** Pieces that she has got and not looked at yet. */
  newFurnitureIds: number[] = [];
  /** The room that she furnishes, or null. */
  curManageArea: number | null = null;
  /** How that room stands right now, before it is saved. */
  editing: ManorDecoration | null = null;
  /** The piece in her hand, which is in no layout: 0 for none. */
  inHand = 0;
  /** A room that she was led away from while she furnished it: it waits as she had it in hand. */
  unfinished: ManorDecoration | null = null;

  abstract getMyDecoration(areaId: number): ManorDecoration | undefined;
  abstract isMyAreaUnlock(areaId: number): boolean;
  abstract getCurAreaId(): number;

  override clear() {
    this.newFurnitureIds = [];
    this.curManageArea = null;
    this.editing = null;
    this.inHand = 0;
    this.unfinished = null;
  }

  // ---- kinds

  /** 0 in front stands for all. */
  getFurnitureParentTypeIds(withAll = true) {
    const ids = [...FurnitureKinds.it.parents.keys()];
    return withAll ? [ALL, ...ids] : ids;
  }

  getFurnitureParentTypeName(parentType: number) {
    return FurnitureKinds.it.parents.get(parentType) ?? '';
  }

  getFurnitureParentType2TypeDic(parentType: number) {
    return FurnitureKinds.it.types.get(parentType) ?? [];
  }

  getFurnitureRefByType(type: number) {
    return FurnitureKinds.it.furniture.get(type) ?? [];
  }

  // ---- what she has

  getOwnedFurniture(lackOnly = false) {
    return this.owned(ManorRefMgr.it.getFurnitureRefs(), lackOnly);
  }

  getOwnedFurnitureByType(type: number, lackOnly = false) {
    return this.owned(this.getFurnitureRefByType(type), lackOnly);
  }

  getOwnedFurnitureByParentType(parentType: number, lackOnly = false) {
    return this.getFurnitureParentType2TypeDic(parentType).flatMap(({ refId }) =>
      this.getOwnedFurnitureByType(refId, lackOnly),
    );
  }

  private owned(rows: readonly FurnitureRef[], lackOnly: boolean) {
    return rows.filter(
      ({ refId }) => ItemUtils.getResItemNum(refId) > 0 && (!lackOnly || this.getLackFurnitureNum(refId) > 0),
    );
  }

  /** Those that stand in none of her rooms, also while she visits somebody. */
  getLackFurnitureNum(refId: number) {
    const row = ManorRefMgr.it.getFurnitureRefById(refId);
    const areas = String(row?.areaRange ?? '')
      .split('#')
      .map(Number)
      .filter((areaId) => this.isMyAreaUnlock(areaId));
    const used = areas.reduce((sum, areaId) => sum + this.getAreaFurnitureNum(areaId, refId), 0);
    return ItemUtils.getResItemNum(refId) - used;
  }

  /** In the room that she furnishes, what stands there now counts. */
  getAreaFurnitureNum(areaId: number, refId: number) {
    if (this.editing?.areaId !== areaId) return this.getMyDecoration(areaId)?.countOf(refId) ?? 0;
    return this.editing.countOf(refId) + (this.inHand === refId ? 1 : 0);
  }

  // ---- what is new

  checkIsNewFurniture(refId: number) {
    return this.newFurnitureIds.includes(refId);
  }

  /** For the room that she furnishes or looks at, like the two that follow. */
  checkSubTypeHasNewFurniture(type: number) {
    const areaId = this.curManageArea || this.getCurAreaId();
    return this.getFurnitureRefByType(type).some((row) => mayBeIn(row, areaId) && this.checkIsNewFurniture(row.refId));
  }

  checkTypeHasNewFurniture(parentType: number) {
    return this.getFurnitureParentType2TypeDic(parentType).some(({ refId }) => this.checkSubTypeHasNewFurniture(refId));
  }

  checkHasNewFurniture() {
    return this.getFurnitureParentTypeIds().some((parentType) => this.checkTypeHasNewFurniture(parentType));
  }

  haveNewFurniture() {
    return this.newFurnitureIds.length > 0;
  }

  setFurnitureChecked(refId: number) {
    if (this.checkIsNewFurniture(refId)) void this.requestClickNewFurniture([refId]);
  }

  setTypeFurnitureChecked(type: number) {
    const seen = this.getFurnitureRefByType(type).map(({ refId }) => refId);
    void this.requestClickNewFurniture(seen.filter((refId) => this.checkIsNewFurniture(refId)));
  }

  /** They count as seen at once. */
  async requestClickNewFurniture(refIds: readonly number[]) {
    this.newFurnitureIds = this.newFurnitureIds.filter((refId) => !refIds.includes(refId));
    const reply = await SocketClient.it.send(CmdCode.HomeFurnitureNewClick, { list: [...refIds] });
    this.sendNotification(CmdCode.HomeFurnitureNewClick, reply);
    EventCenter.eventAll(NotifyName.MANOR_FURNITURE_NEW_UPDATE);
  }
}
