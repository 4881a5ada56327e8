/** Part of `ManorProxy` for furniture: which pieces the player owns, which are new, and which are in no room yet. */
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

/** Furniture grouped by type. Several types share a parent type, which has a tab in the furnishing panel. */
class FurnitureKinds {
  static get it() {
    return single(this);
  }

  private readonly rows = ManorRefMgr.it.getfurnitureTypeRefs();
  /**
   * Groups of furniture types, in the order of their tabs in the furnishing panel. Maps each group's id to the name of
   * its tab.
   */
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
  /** Ids of new pieces of furniture that the player hasn't looked at yet. */
  newFurnitureIds: number[] = [];
  /** Id of the room that the player is furnishing, or null. */
  curManageArea: number | null = null;
  /** Layout of the room that the player is furnishing, including unsaved changes. */
  editing: ManorDecoration | null = null;
  /**
   * Id of the piece of furniture that the player has picked up, or 0. `editing` doesn't contain this piece until the
   * player puts it down.
   */
  inHand = 0;
  /**
   * Unsaved layout of a room. If the player closes the manor while furnishing, they find this layout again when they
   * return.
   */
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

  // ---- types of furniture

  /**
   * Returns the ids of the tabs in the furnishing panel. The first id is `ALL`, the tab with all furniture in the room.
   * If `withAll` is false, this id is left out.
   */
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

  // ---- owned furniture

  /** Returns all furniture that the player owns. If `lackOnly` is true, only pieces that are in no room yet. */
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

  /**
   * Returns how many pieces of furniture with this id the player owns but hasn't placed in a room. This also works
   * during a visit to another manor.
   */
  getLackFurnitureNum(refId: number) {
    const row = ManorRefMgr.it.getFurnitureRefById(refId);
    const areas = String(row?.areaRange ?? '')
      .split('#')
      .map(Number)
      .filter((areaId) => this.isMyAreaUnlock(areaId));
    const used = areas.reduce((sum, areaId) => sum + this.getAreaFurnitureNum(areaId, refId), 0);
    return ItemUtils.getResItemNum(refId) - used;
  }

  /**
   * Returns how many pieces of furniture with this id are in a room, including unsaved changes and the picked-up piece.
   */
  getAreaFurnitureNum(areaId: number, refId: number) {
    if (this.editing?.areaId !== areaId) return this.getMyDecoration(areaId)?.countOf(refId) ?? 0;
    return this.editing.countOf(refId) + (this.inHand === refId ? 1 : 0);
  }

  // ---- new furniture

  checkIsNewFurniture(refId: number) {
    return this.newFurnitureIds.includes(refId);
  }

  /** Returns true if this type has new furniture for the room that the player is furnishing or looking at. */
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

  /** Marks furniture as seen, and then tells the server. Screens are updated after the server's reply. */
  async requestClickNewFurniture(refIds: readonly number[]) {
    this.newFurnitureIds = this.newFurnitureIds.filter((refId) => !refIds.includes(refId));
    const reply = await SocketClient.it.send(CmdCode.HomeFurnitureNewClick, { list: [...refIds] });
    this.sendNotification(CmdCode.HomeFurnitureNewClick, reply);
    EventCenter.eventAll(NotifyName.MANOR_FURNITURE_NEW_UPDATE);
  }
}
