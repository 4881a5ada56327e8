/** Data table `FnRef` of the game's features: their order, their screens, and which features contain others. */
import { RefLoader } from '../../core/config/RefLoader';
import { EFnPos } from '../../core/defs/EFnPos';
import { EMGFnId } from '../../core/defs/EMGFnId';
import { EMGWinType } from '../../core/defs/EMGWinType';
import { Dictionary } from '../../framework/Dictionary';
import { throwErr } from '../../runtime/log/loggers';
import { type FnRef, FnVO } from './FnVO';

/** Data row that says which screen a feature opens. `FnRef.eventId` is the `refId` of this row. */
export interface EventRef {
  refId: number;
  /** Screen that the feature opens. */
  relateId: EMGWinType;
}

export class FnRefMgr {
  /**
   * Data rows that say which screen each feature opens. The keys are the features' `eventId`. While this is null,
   * `getWinType` finds only the screens of basic features, such as the login.
   */
  eventRefs: Dictionary<EventRef> | null = null;

  private readonly fns = Dictionary.create<FnVO>();
  /** Maps the ID of a parent feature to the IDs of its sub-features, sorted by `order`. */
  private readonly subFnIds = Dictionary.create<number[]>();
  /** Features that players unlock one after another, in the order of the data table. */
  private readonly preFns: FnVO[] = [];
  private readonly hideableRightIds: number[] = [];
  private readonly blacklist: number[] = [];
  private readonly whitelist: number[] = [];

  /** Reads the data table. The other methods work only after this. */
  initFnRefs() {
    const rows = RefLoader.it.gain<FnRef>('FnRef') ?? [];
    for (const row of rows) this.add(row);
    for (const ids of this.subFnIds.values()) ids.sort((a, b) => this.orderOf(a) - this.orderOf(b));
  }

  private add(row: FnRef) {
    const fn = FnVO.create(row.refId, row);
    this.fns.set(row.refId, fn);
    if (row.display) this.preFns.push(fn);
    if (row.parentId > 0) this.subFnIds.set2Arr(row.parentId, row.refId);
    if (row.canHide === 1 && row.position === EFnPos.Right) this.hideableRightIds.push(row.refId);
  }

  private orderOf(id: number) {
    return this.getFnRef(id)?.order ?? 0;
  }

  // ---- data of the game's features

  getFn(id: number) {
    return this.fns.get(id);
  }

  getFnRef(id: number) {
    return id > 0 && !this.isCustomFnId(id) ? this.getFn(id)?.getRef() : undefined;
  }

  getParFnId(id: number) {
    return this.getFnRef(id)?.parentId ?? 0;
  }

  getSubFnIds(id: number): readonly number[] {
    return this.subFnIds.get(id) ?? [];
  }

  /** Returns the position of a feature inside its parent, or -1 if it has no parent. */
  getIndexBySubFnId(id: number) {
    return this.getSubFnIds(this.getParFnId(id)).indexOf(id);
  }

  getFnsByPos(position: EFnPos, accepts: (fn: FnVO) => boolean = () => true) {
    const fns = this.fns.values().filter((fn) => fn.getPos() === position && accepts(fn));
    return fns.sort((a, b) => a.getRef().order - b.getRef().order);
  }

  getPreFns(): readonly FnVO[] {
    return this.preFns;
  }

  /**
   * Returns the first feature that isn't unlocked yet. Uses a binary search, because features are unlocked in the order
   * of the data table.
   */
  getUnOpenFn(): FnVO | undefined {
    let open = -1;
    let closed = this.preFns.length;
    while (closed - open > 1) {
      const middle = Math.floor((open + closed) / 2);
      if (this.preFns[middle].isCmdOpen()) open = middle;
      else closed = middle;
    }
    return this.preFns[closed];
  }

  getMainRightHideOpenRefIds(): readonly number[] {
    return this.hideableRightIds;
  }

  getBlacklist() {
    return this.blacklist;
  }

  getWhitelist() {
    return this.whitelist;
  }

  // ---- screens that belong to features

  /** Returns true for features with negative IDs, such as the login. They have no row in the data table. */
  isCustomFnId(id: number) {
    return id < EMGFnId.MainCity;
  }

  getWinType(id: number): EMGWinType | undefined {
    return this.isCustomFnId(id) ? this.getCustomWinType(id) : this.getEventRefByFnId(id)?.relateId;
  }

  /** Finds the screen with the same name as the feature. Ignores everything after a "$" in the name of the feature. */
  getCustomWinType(id: number): EMGWinType {
    const fullName = EMGFnId[id];
    if (!this.isCustomFnId(id)) throwErr(`此功能id(${fullName})不是自定义id！`);
    const name = String(fullName).split('$')[0];
    return EMGWinType[name as keyof typeof EMGWinType] ?? throwErr(`WinType(${name})未定义！`);
  }

  getEventRef(eventId: number) {
    return this.eventRefs?.get(eventId) ?? undefined;
  }

  getEventRefByFnId(id: number) {
    return this.getEventRef(this.getFnRef(id)?.eventId ?? 0);
  }
}
