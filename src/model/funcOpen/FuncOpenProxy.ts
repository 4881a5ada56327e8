/** State of the game's features: which are unlocked for the player, and since when. Announces new ones in a dialog. */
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

/**
 * Some features are hidden from app store reviewers. For each platform, this is the key of the constant that lists
 * these features.
 */
const FORBIDDEN_KEYS: Partial<Record<PlatformType, string>> = {
  [PlatformType.ANDROID]: 'auditServerForbidFuncForAndroid',
  [PlatformType.IOS]: 'auditServerForbidFuncForIos',
};

export class FuncOpenProxy extends BaseProxy {
  static override readonly NAME = 'FuncOpenProxy';

  static get re() {
    return registered(this);
  }

  /** Times at which features were unlocked, in milliseconds, by feature ID. */
  private readonly openTimes = Dictionary.create<number>();
  /** New features that will be announced later, because the player is busy. */
  private waitingIds: number[] = [];
  /** IDs of new features that a dialog has announced. Each feature is announced only once until the client restarts. */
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

  // ---- unlocked features

  get openIdList() {
    return this.openTimes.keys().map(Number);
  }

  /** Returns true if the server has unlocked the feature. The platform may still hide it. */
  isInOpenList(id: number) {
    return this.openTimes.has(id);
  }

  isOpen(id: number) {
    return this.isInOpenList(id) && !this.getFnBlackList().includes(id);
  }

  /** Returns the time in milliseconds at which the feature was unlocked, or 0 if it is locked. */
  getOpenTime(id: number) {
    return this.openTimes.get(id) ?? 0;
  }

  /** Some features are open for only a few days. Returns the milliseconds until such a feature closes again. */
  getFuncLackTime(id: number) {
    const days = FunctionOpenRefMgr.it.getFunctionOpenRefById(id)?.timeDays ?? 0;
    return Math.max(this.getOpenTime(id) + days * Day - TimerUtils.serverTime, 0);
  }

  /** Returns true while a temporary feature is unlocked. For permanent features, always returns false. */
  isFuncOpen(id: number) {
    return this.getFuncLackTime(id) > 0;
  }

  /** Returns the sub-features of the feature `id` that are unlocked and have an icon. */
  getOpenSubFnIds(id: number) {
    const rows = FunctionOpenRefMgr.it.getSubFnIds(id);
    return rows.filter((row) => OpenMgr.checkOpenId(row.refId) && hasIcon(row)).sort((a, b) => a.order - b.order);
  }

  /** Returns the features that the platform hides. */
  getFnBlackList(): number[] {
    const list: string = GameConfig.gameConfig().channelJsonConfigs?.fnBlackList || '';
    return list ? list.split('#').map(Number) : [];
  }

  // ---- messages from the server

  /**
   * Stores when each feature was unlocked, and returns the ids. Leaves out features that are hidden from app store
   * reviewers.
   */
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

  // ---- announcements of new features

  /** Shows postponed dialogs about newly unlocked features. The dialogs wait while a battle goes on, for example. */
  showWaitingDialog() {
    this.present(this.waitingIds.splice(0));
  }

  private present(ids: readonly number[]) {
    for (const id of ids) {
      const row = FunctionOpenRefMgr.it.getFunctionOpenRefById(id);
      if (!row || row.dialog <= 0 || this.shownIds.has(id)) continue;
      this.shownIds.add(id);
      const show = () => DialogViewManager.ins().pushNews(DIALOG, id, () => this.isInOpenList(id));
      // During a battle or a step of the story, the dialog waits until the result has been shown.
      ResultsLagMgr.it.lag(this, show);
    }
  }
}

/** Returns true if the main city shows the feature's icon. Some icons are hidden while there is nothing to do. */
function hasIcon(row: FunctionOpenRef) {
  return !!callByName('MainCityIconCustomChecker', 'isShowIcon', row);
}
