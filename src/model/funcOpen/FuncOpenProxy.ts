/** Which functions the server has opened for the player, and since when; presents the ones that open while she plays. */
import { type FunctionOpenRef, FunctionOpenRefMgr } from '../../core/config/FunctionOpenRefMgr';
import { Day } from '../../core/defs/Constants';
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import { PlatformType } from '../../core/defs/PlatformType';
import { GameUtil } from '../../core/util/GameUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { callByName } from '../../framework/callByName';
import { Dictionary } from '../../framework/Dictionary';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdFuncCloseBC, CmdFuncOpenBC, CmdFuncOpenListRspMsg } from '../../gen/proto/funcOpen_pb';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { GlobalData } from '../player/GlobalData';
import { ResultsLagMgr } from '../session/ResultsLagMgr';
import { OpenMgr } from './OpenMgr';

const DIALOG = 'FuncOpenDialog';

/** The constants that list what a store's reviewers don't get to see. */
const FORBIDDEN_KEYS: Partial<Record<PlatformType, string>> = {
  [PlatformType.ANDROID]: 'auditServerForbidFuncForAndroid',
  [PlatformType.IOS]: 'auditServerForbidFuncForIos',
};

export class FuncOpenProxy extends BaseProxy {
  static override readonly NAME = 'FuncOpenProxy';

  static get re() {
    return registered(this);
  }

  /** Since when, in milliseconds, by function id. */
  private readonly openTimes = Dictionary.create<number>();
  /** Functions whose dialog is held back. */
  private waitingIds: number[] = [];
  /** Each function is presented once in a run of the client. */
  private readonly shownIds = new Set<number>();
  private forbiddenIds: number[] | null = null;

  override onRegister() {
    SocketClient.it.on(CmdCode.FuncOpenBc, this, this.onOpened);
    SocketClient.it.on(CmdCode.FuncCloseBc, this, this.onClosed);
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.FuncOpenList, fn: (reply: CmdFuncOpenListRspMsg) => this.take(reply) };
  }

  override clear() {
    this.openTimes.clear();
    this.waitingIds = [];
    this.forbiddenIds = null;
  }

  // ---- asking

  get openIdList() {
    return this.openTimes.keys().map(Number);
  }

  /** What the server opened, whatever the channel shows of it. */
  isInOpenList(id: number) {
    return this.openTimes.has(id);
  }

  isOpen(id: number) {
    return this.isInOpenList(id) && !this.getFnBlackList().includes(id);
  }

  /** 0 while the function is closed. */
  getOpenTime(id: number) {
    return this.openTimes.get(id) ?? 0;
  }

  /** How many milliseconds a function that stays for some days has left. */
  getFuncLackTime(id: number) {
    const days = FunctionOpenRefMgr.it.getFunctionOpenRefById(id)?.timeDays ?? 0;
    return Math.max(this.getOpenTime(id) + days * Day - TimerUtils.serverTime, 0);
  }

  /** Whether the days of such a function are still running. */
  isFuncOpen(id: number) {
    return this.getFuncLackTime(id) > 0;
  }

  /** The functions within another that have something to show, in their order. */
  getOpenSubFnIds(id: number) {
    const rows = FunctionOpenRefMgr.it.getSubFnIds(id);
    return rows.filter((row) => OpenMgr.checkOpenId(row.refId) && hasIcon(row)).sort((a, b) => a.order - b.order);
  }

  /** The functions that the channel hides. */
  getFnBlackList(): number[] {
    const list: string = GameConfig.gameConfig().channelJsonConfigs?.fnBlackList || '';
    return list ? list.split('#').map(Number) : [];
  }

  // ---- what the server sends

  /** Takes the open ones in and answers their ids. */
  private take({ openTime }: CmdFuncOpenListRspMsg | CmdFuncOpenBC) {
    const opened = openTime.filter(({ refId }) => !this.isForbidId(refId));
    for (const entry of opened) this.openTimes.set(entry.refId, Number(entry.openTime));
    return opened.map(({ refId }) => refId);
  }

  private onOpened(push: CmdFuncOpenBC) {
    const ids = this.take(push);
    EventCenter.event(NotifyName.FUC_OPEN_NEW, [ids]);
    const mustWait = callByName('IdentityProxy', 'checkWaitingShow') || ViewMgr.it.getMediator('LoginView');
    if (mustWait) this.waitingIds.push(...ids);
    else this.present(ids);
    this.sendNotification(CmdCode.FuncOpenBc, ids);
  }

  private onClosed({ refId }: CmdFuncCloseBC) {
    for (const id of refId) this.openTimes.remove(id);
    EventCenter.event(CmdCode.FuncCloseBc, [refId]);
    this.sendNotification(CmdCode.FuncCloseBc, refId);
  }

  private isForbidId(id: number) {
    if (!GlobalData.player?.isAuditServer) return false;
    const key = FORBIDDEN_KEYS[Global.platformName];
    this.forbiddenIds ??= key ? GameUtil.getConstantRefNumbers(key) : [];
    return this.forbiddenIds.includes(id);
  }

  // ---- presenting new functions

  /** Shows the dialogs that were held back. */
  showWaitingDialog() {
    this.present(this.waitingIds.splice(0));
  }

  private present(ids: readonly number[]) {
    for (const id of ids) {
      const row = FunctionOpenRefMgr.it.getFunctionOpenRefById(id);
      if (!row || row.dialog <= 0 || this.shownIds.has(id)) continue;
      this.shownIds.add(id);
      const show = () => DialogViewManager.ins().pushNews(DIALOG, id, () => this.isInOpenList(id));
      // A battle or a step of the story may hold such dialogs until its own result is out.
      ResultsLagMgr.it.lag(this, show);
    }
  }
}

/** In the main city, some open functions have no icon: nothing waits there now. */
function hasIcon(row: FunctionOpenRef) {
  return !!callByName('MainCityIconCustomChecker', 'isShowIcon', row);
}
