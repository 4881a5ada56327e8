/** The functions behind the framework's windows: what each holds, which opens next, and which window it means. */
import { RefLoader } from '../../core/config/RefLoader';
import { EFnPos } from '../../core/defs/EFnPos';
import { EMGFnId } from '../../core/defs/EMGFnId';
import { EMGWinType } from '../../core/defs/EMGWinType';
import { Dictionary } from '../../framework/Dictionary';
import { throwErr } from '../../runtime/log/loggers';
import { type FnRef, FnVO } from './FnVO';

export interface EventRef {
  refId: number;
  /** The window's type. */
  relateId: EMGWinType;
}

export class FnRefMgr {
  /** Set by the owner, once it has them. */
  eventRefs: Dictionary<EventRef> | null = null;

  private readonly fns = Dictionary.create<FnVO>();
  /** By the function that holds them, in their order. */
  private readonly subFnIds = Dictionary.create<number[]>();
  private readonly preFns: FnVO[] = [];
  private readonly hideableRightIds: number[] = [];
  private readonly blacklist: number[] = [];
  private readonly whitelist: number[] = [];

  /** Reads the table; nothing can be asked before. */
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

  // ---- functions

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

  /** A function's place among those that stand beside it, -1 without any. */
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

  /** The next one to open. They open in their order, so half of them needn't be asked. */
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

  // ---- windows

  /** One that the framework brings itself: no row tells of it. */
  isCustomFnId(id: number) {
    return id < EMGFnId.MainCity;
  }

  getWinType(id: number): EMGWinType | undefined {
    return this.isCustomFnId(id) ? this.getCustomWinType(id) : this.getEventRefByFnId(id)?.relateId;
  }

  /** By the id's name; several ids share a window when their names differ only behind a "$". */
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
