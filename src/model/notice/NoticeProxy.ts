/**
 * State and requests of notices (公告): loads them from the operator's web server, and shows each type in its own way.
 */
import { eNOTICE_TYPE } from '../../core/defs/eNOTICE_TYPE';
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { callByName } from '../../framework/callByName';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import { AccountManager } from '../../login/account/AccountManager';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { LoginLog } from '../../runtime/log/loggers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { Http } from '../../runtime/net/Http';
import { SocketClient } from '../../runtime/net/SocketClient';
import { GlobalData } from '../player/GlobalData';
import { NoticeUtil } from './NoticeUtil';
import { type NoticeRecord, NoticeVO } from './NoticeVO';
import { RollQueue } from './RollQueue';

interface NoticeList {
  noticeList?: NoticeRecord[];
}

interface NoticeEvent {
  eventName: string;
  args?: { nType: eNOTICE_TYPE; notice: NoticeVO | NoticeRecord; hasNotice?: boolean };
}

const { LOGIN, GAME, ROLL_SYSTEM, ROLL_CUSTOM, GROUP_CHANNEL, ACTIVITY_NOTICE } = eNOTICE_TYPE;
const NO_SERVER = -1;

export class NoticeProxy extends BaseProxy {
  static override readonly NAME = 'NoticeProxy';

  static get re() {
    return registered(this);
  }

  private readonly notices = new Map<eNOTICE_TYPE, NoticeVO[]>();

  private readonly events: Record<string, (event: NoticeEvent, finished?: NoticeVO) => void> = {
    [NotifyName.NOTICE_OPEN]: ({ args }) => args && this.open(args.nType, args.notice),
    [NotifyName.NOTICE_SEND_LOGIN]: () => this.sendHttpNotice(LOGIN),
    [NotifyName.NOTICE_SEND_ROLL]: () => this.sendHttpNotice(ROLL_SYSTEM),
    [NotifyName.NOTICE_CHECK_ROLL]: (_, finished) => finished && this.checkRoll(finished),
    [NotifyName.NOTICE_SEND_ACTIVITY]: () => this.getNotice(GAME) || this.sendHttpNotice(GAME),
  };

  override onRegister() {
    SocketClient.it.on(CmdCode.NoticeNewBc, this, this.refreshRoll);
    EventCenter.ED.on(NotifyName.NOTICE, this, this.onNotice);
    EventCenter.ED.on(NotifyName.JUHE_LOGIN_NOTICE, this, (answer: NoticeList) => this.take(LOGIN, answer, false));
  }

  override clear() {
    this.notices.clear();
    RollQueue.it.clear();
    NoticeUtil.currNoticeNum = -1;
  }

  // ---- loaded notices

  /** Returns the notices of a type, in the order in which they arrived. */
  getNotices(type: eNOTICE_TYPE): NoticeVO[] {
    const kept = this.notices.get(type) ?? [];
    this.notices.set(type, kept);
    return kept;
  }

  /** Returns the notice at `index`. Without `index`, returns the latest notice. */
  getNotice(type: eNOTICE_TYPE, index = this.getNotices(type).length - 1): NoticeVO | undefined {
    return this.getNotices(type)[index];
  }

  /** Returns the notices that are valid now. */
  getFilterNotices(type: eNOTICE_TYPE): NoticeVO[] {
    return this.getNotices(type).filter((notice) => notice.isOpen);
  }

  /** Adds a notice. If there is already one with this id, keeps the old one. */
  addNotice(type: eNOTICE_TYPE, notice: NoticeVO) {
    const kept = this.getNotices(type);
    if (!kept.some(({ id }) => id === notice.id)) kept.push(notice);
  }

  setNotices(notices: readonly NoticeVO[]) {
    for (const notice of notices) this.addNotice(notice.type, notice);
  }

  // ---- loading notices

  /**
   * Loads notices, and ignores failures. If the player has asked for notices (`isManual`) but there are none, shows a
   * message.
   */
  async sendHttpNotice(type: eNOTICE_TYPE, isManual = false) {
    const serverId = Number(AccountManager.ins().getServerIdCache());
    if (serverId === NO_SERVER) return;
    const { productCode = '', partitionKey = '', channelName = '' } = GameConfig.gameConfig();
    const fields = {
      type,
      productCode,
      groupName: partitionKey,
      ...(type !== GAME && { channelName }),
      ...(type !== LOGIN && { serverId: Math.trunc(serverId) }),
      random: TimerUtils.serverTime,
    };
    LoginLog.info(`请求公告数据 url=${GameConfig.noticeUrl} param=${JSON.stringify(fields)}`);
    await this.ask(type, GameConfig.noticeUrl, fields, isManual);
  }

  /** Loads the scrolling notices. Called when the server announces new ones. */
  private refreshRoll() {
    void this.ask(ROLL_SYSTEM, GameConfig.rollUrl, {}, false);
  }

  private async ask(type: eNOTICE_TYPE, url: string, fields: object, isManual: boolean) {
    const answer = await Http.post<NoticeList>(url, fields).catch(() => null);
    this.take(type, answer, isManual);
  }

  private take(type: eNOTICE_TYPE, answer: NoticeList | null | undefined, isManual: boolean) {
    // The player may have logged out while the notices about activities were loading.
    if (type === GAME && !GlobalData.isPlayer) return;
    // Other pop-ups follow the notices about activities, even if these fail to load.
    if (!answer && type !== GAME) return;
    this.setNotices(NoticeVO.msgsToVOs(Array.isArray(answer?.noticeList) ? answer.noticeList : []));
    const notice = this.getNotice(type);
    if (notice) {
      const { startTime, endTime } = notice;
      LoginLog.info(`${Lang.cNOTICE_TXT[type]}公告需要显示 显示时间段${startTime}~${endTime}`);
    }
    const isShown = type === LOGIN ? this.checkTipsLogin(isManual) : !!notice?.isOpen;
    if (isShown && notice) {
      const args = { nType: type, notice, hasNotice: true };
      EventCenter.event(NotifyName.NOTICE, { eventName: NotifyName.NOTICE_OPEN, args });
    } else if (type === GAME || type === ACTIVITY_NOTICE) {
      callByName('OffLineUtils', 'openOffLine');
    }
  }

  /**
   * Returns true if the login notice should open: a notice is valid, and the player is on the login screen or has asked
   * for notices (`isManual`).
   */
  private checkTipsLogin(isManual: boolean) {
    if (!isManual && !ViewMgr.it.getMediator('LoginView')) return false;
    const isShown = [LOGIN, GROUP_CHANNEL].some((type) => this.getNotice(type)?.isOpen);
    if (isManual && !isShown) UIHelper.showTips(Lang.a76);
    return isShown;
  }

  // ---- showing notices

  private onNotice(event: NoticeEvent, finished?: NoticeVO) {
    this.events[event.eventName]?.(event, finished);
  }

  private open(type: eNOTICE_TYPE, source: NoticeVO | NoticeRecord) {
    if (type === GAME) return NoticeUtil.openActivityNotice();
    if (!source) return;
    const notice = source instanceof NoticeVO ? source : new NoticeVO(source);
    if (type === LOGIN && !Global.isAudit) ViewMgr.it.pushByName('NoticeLoginView', notice);
    if (type !== ROLL_SYSTEM && type !== ROLL_CUSTOM) return;
    notice.tick.addRollNotice(notice);
    this.goOn(notice);
  }

  /**
   * Called when a notice has finished scrolling or has expired. Removes this notice from the queue, and starts the next
   * one.
   */
  private checkRoll(notice: NoticeVO) {
    if (notice.type === ROLL_CUSTOM || notice.type === ROLL_SYSTEM) notice.tick.delRollNotice(notice.id);
    this.goOn(notice);
  }

  private goOn(notice: NoticeVO) {
    if (!notice.view.isRun) notice.tick.checkRoll();
  }

  /** Saves whether the player wants to see notices about activities. */
  async sendActivityNoticeSwitch(isOn: boolean) {
    const { flag } = await SocketClient.it.send(CmdCode.ActivityNoticeSwitch, { flag: isOn });
    GlobalData.player.activityNoticeSwitch = flag;
    this.sendNotification(CmdCode.ActivityNoticeSwitch, flag);
  }
}
