/**
 * Logs which controls the player taps, and which requests and screens follow from each tap. The operator uses this log
 * for statistics.
 */
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import { clock, type Node, NodeEvent, type RunningTap, runningTap, stage } from '../../engine';
import { AppFacade } from '../../framework/AppFacade';
import { Dictionary } from '../../framework/Dictionary';
import { host } from '../../framework/host';
import { ObjPool } from '../../framework/ObjPool';
import { single } from '../../framework/single';
import { AutoAssetMgr } from '../assets/AutoAssetMgr';
import { FlumeClient } from '../log/FlumeClient';
import { LogEvent } from '../log/LogEvent';
import type { BeTransVO } from './BeTransVO';
import { BeVO } from './BeVO';
import { openScreens } from './openScreens';

/** Control with additional fields for the log. */
interface Marked extends Node {
  $f4?: string;
  $beIgnoreFlag?: boolean;
}

interface Tap {
  eventType?: string;
  cmdCode?: string;
  guideId?: string | number;
}

/** Fields that a request carries about the tap that caused it. */
type Sender = Pick<BeVO, 'operationId' | 'fromType'>;

/** Milliseconds within which two reports count as one tap, because both the stage and the control report it. */
const SAME_TAP = 10;

export class BeMgr {
  static get it() {
    return single(this);
  }

  /** Logs taps on this node as taps on the control that contains it. */
  static addBeIgnoreFlag(node: Marked) {
    node.$beIgnoreFlag = true;
  }

  /** Last tap on each control, by the control's id. */
  private readonly taps = new Dictionary<BeVO>();
  /** Taps that will open or close a screen, by the screen's name. */
  private readonly origins = new Dictionary<BeTransVO>();
  /**
   * Taps that `bindCode` has linked to a request, by the request's command code. `during` is the tap that was being
   * handled when `bindCode` was called.
   */
  private readonly codes = new Dictionary<Sender & { during: RunningTap | null }>();
  /** Last tap of the player. `taps` forgets a tap when its screen closes, but requests may follow later. */
  private lastTap: (Sender & { node: Node }) | null = null;
  private _eventId = 0;
  private _curOperationId = '';

  init() {
    AppFacade.dsp.on(NotifyName.GlobalClick, this, (node: Node) => {
      const record = this.onClickStage(node);
      this.lastTap = record && { node, ...senderOf(record) };
    });
    AppFacade.dsp.on(NotifyName.Guide_GlobalClick_Log, this, this.onClideGuide);
    AppFacade.dsp.on(NotifyName.MemoryWarn, this, this.logMemoryWarn);
  }

  // ---- taps

  /** Logs a tap on the control that contains the node. Ignores taps outside controls. */
  onClickStage(node: Node | null, eventType?: string, cmdCode = ''): BeVO | null {
    return this.tap(node, { eventType, cmdCode });
  }

  /** Logs a tap that the new-player guide has passed on to a control. */
  onClideGuide(node: Node | null, guideId: string | number = ''): BeVO | null {
    return this.tap(node, { guideId });
  }

  private tap(node: Node | null, { eventType, cmdCode = '', guideId = '' }: Tap): BeVO | null {
    const control = getCurTarget(node);
    const top = openScreens.stack.getTop();
    if (!control || !top || control === stage) return null;
    const known = this.getVO(control);
    const now = clock.now();
    if (known && Math.abs(now - known.opTime) <= SAME_TAP) return known;
    const record = known ?? ObjPool.it.getObj(BeVO);
    Object.assign(record, {
      varName: nameOf(control),
      viewName: top.getMediatorName(),
      viewId: control.$_GID,
      viewList: openScreens.stack.getNameList(),
      operationId: LogEvent.genUUID(),
      controlType: control.$varClass || control.constructor.name,
      eventType: eventType ?? record.eventType,
      opTime: now,
      f4: control.$f4 ?? '',
      logGuideId: guideId,
      cmdCode,
    });
    this.taps.set(control.$_GID, record);
    this.sendBehavior(record);
    return record;
  }

  getVO(node: Node | null | undefined): BeVO | null {
    return node ? this.taps.get(node.$_GID) : null;
  }

  // ---- requests and screens that follow from a tap

  /**
   * Links a request to the tap that causes it. Needed if the request is sent only later, for example after an animation
   * or a check on the server.
   */
  bindCode(target: Node | null, cmdCode: string, eventType?: string) {
    const record = this.onClickStage(target, eventType, cmdCode);
    if (!record) return;
    record.cmdCode = cmdCode;
    this.codes.set(cmdCode, { ...senderOf(record), during: runningTap() });
  }

  removeCode(cmdCode: string) {
    this.codes.remove(cmdCode);
  }

  getOperationId(cmdCode: string): string {
    return this.getSender(cmdCode)?.operationId ?? '';
  }

  getFromType(cmdCode: string): string {
    return this.getSender(cmdCode)?.fromType ?? '';
  }

  /**
   * Returns the tap that caused a request: the current tap, unless its handler has linked another tap to the request
   * (see `bindCode`). If there is no current tap, returns the tap that was linked last.
   */
  private getSender(cmdCode: string): Sender | null {
    const bound = this.codes.get(cmdCode);
    const tap = runningTap();
    if (!tap || bound?.during === tap) return bound;
    return this.lastTap?.node === tap.node ? this.lastTap : this.onClickStage(tap.node, undefined, cmdCode);
  }

  /** Stores which tap will open or close the screen. */
  bindView(screenName: string, origin: BeTransVO) {
    this.origins.set(screenName, origin);
  }

  bindViews(screenNames: readonly string[], origin: BeTransVO) {
    for (const name of screenNames) this.bindView(name, origin);
  }

  /** Forgets a closed screen, and the taps on it. */
  removeView(screenName: string) {
    this.origins.remove(screenName);
    this.taps.each((record, id) => {
      if (record.viewName !== screenName) return;
      this.taps.remove(id);
      record.recycleSelf();
    });
  }

  /**
   * Returns the id of the tap that opens or closes a screen. If this tap is unknown, returns the id of the last tap.
   */
  getCurOpId(screenName: string): string {
    const origin = this.origins.get(screenName);
    return origin?.operationId || (origin && this.taps.get(origin.gId)?.operationId) || this._curOperationId;
  }

  // ---- sending log records

  sendBehavior(record: BeVO) {
    this._curOperationId = record.operationId;
    send('behavior', {
      from_type: record.fromType,
      transaction_id: record.operationId,
      control_type: record.controlType,
      control_id: record.varName,
      event_type: record.eventType,
      event_id: ++this._eventId,
      view_name: record.viewName,
      view_id: record.viewId,
      view_list: record.viewList || record.viewName,
      f4: record.f4,
      f8: record.cmdCode,
      f9: AutoAssetMgr.it.gpuMemory,
      guide_id: record.logGuideId,
    });
  }

  sendBehaviorResult(
    eventType: string,
    screenName: string,
    screenLogId: number,
    screenList: string,
    residenceTime: number,
    extra: object = {},
  ) {
    const list = eventType === 'open_view' ? `${screenList},${screenName}` : screenList;
    send('behavior_result', {
      transaction_id: this.getCurOpId(screenName),
      event_type: eventType,
      event_id: ++this._eventId,
      view_name: screenName,
      view_id: screenLogId,
      view_list: screenList ? list : screenName,
      residence_time: residenceTime,
      guide_id: Global.logGuideId,
      ...extra,
    });
  }

  sendBehaviorResultWithNotify(values: Parameters<BeMgr['sendBehaviorResult']>) {
    this.sendBehaviorResult(...values);
  }

  /** Logs that the device has little memory left. Only done in versions for the app stores' reviewers. */
  logMemoryWarn(level: number | string = 0, type = 1) {
    if (!Global.isAudit) return;
    const system = host.isMiniGame ? Global.wxSystemInfo : null;
    send('memory_warning', {
      from_type: 'memWarn',
      transaction_id: LogEvent.genUUID(),
      warning_type: String(type),
      memory_gpu: AutoAssetMgr.it.gpuMemory,
      memory_app: '',
      warning_level: system ? level : '',
      ...(system && {
        total_mem: String(system.memorySize),
        f1: String(system.SDKVersion),
        f2: String(system.benchmarkLevel),
        f3: String(system.version),
        f4: system.wifiEnabled ? '1' : '0',
      }),
    });
  }
}

const senderOf = ({ operationId, fromType }: BeVO): Sender => ({ operationId, fromType });

function send(kind: string, fields: object) {
  FlumeClient.append(Object.assign(LogEvent.genTemplateLogVo(kind), fields));
}

/** Returns the first control that has a name and handles taps: the node itself, or the nearest one that contains it. */
function getCurTarget(node: Node | null): Marked | null {
  for (let at: Marked | null = node; at && !at.destroyed; at = at.parent) {
    if (at.$beIgnoreFlag || !at.$varName) continue;
    if (at.listensFor(NodeEvent.Tap) || at.listensFor(NodeEvent.Down)) return at;
  }
  return null;
}

function nameOf(control: Node): string {
  return control.$varName || control.$viewName || control.parent?.$varName || control.name || control.constructor.name;
}
