/**
 * State and requests of the cross-server market (南唐商圈), where players of several servers fight for slots at stalls.
 * Also loads the reports about attacks on the player's stalls, both in this market and on the player's own server.
 */
import { eFnId } from '../../core/defs/eFnId';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { TimerUtils } from '../../core/util/TimerUtils';
import { timer } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdKfStallBattleReportRspMsg,
  CmdKfStallEnemyListBC,
  CmdKfStallEnemyListRspMsg,
  CmdKfStallTipsRspMsg,
  CmdKfStallUpdateBC,
} from '../../gen/proto/kfStall_pb';
import type { ScreenOpening } from '../../mg/view/common/screenArgs';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { CommonName } from '../common/CommonName';
import { CommonProxy } from '../common/CommonProxy';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { showGainTips } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { RankProxy } from '../rank/RankProxy';
import { KFStallBattleVO } from './KFStallBattleVO';
import { KFStallEnemyVO } from './KFStallEnemyVO';
import { KFStallMgr } from './KFStallMgr';
import { KFStallType } from './KFStallVO';
import { StallProxy } from './StallProxy';
import { StallRefMgr } from './StallRefMgr';

declare global {
  interface NewsBodies {
    [CmdCode.KfStallTips]: CmdKfStallTipsRspMsg;
    [CmdCode.KfStallBattleReport]: CmdKfStallBattleReportRspMsg;
    [CmdCode.KfStallEnemyList]: CmdKfStallEnemyListRspMsg;
    [CmdCode.KfStallEnemyInfo]: KFStallEnemyVO;
  }
}

const STREET = 'KFStallStreetView';
const LOCAL_STREET = 'StallStreetView';
const HOME = 1;
const RANK_PAGE = 200;
const PUSH_DELAY = 200;
const SUNDAY = 7;

export class KFStallProxy extends BaseProxy {
  static override readonly NAME = 'KFStallProxy';

  static get re() {
    return registered(this);
  }

  private battle: KFStallBattleVO | undefined;

  override onRegister() {
    const { it } = SocketClient;
    it.on(CmdCode.KfStallUpdateBc, this, ({ stallInfos }: CmdKfStallUpdateBC) => {
      KFStallMgr.it.updateStallVO(stallInfos);
      EventCenter.eventAll(CmdCode.KfStallUpdateBc);
    });
    it.on(CmdCode.KfStallAttackedBc, this, this.askTeams);
    it.on(CmdCode.KfStallEnemyListBc, this, ({ enemies }: CmdKfStallEnemyListBC) => {
      KFStallMgr.it.enemyIds = enemies;
      EventCenter.eventAll(CmdCode.KfStallEnemyListBc);
    });
  }

  override clear() {
    this.battle = undefined;
    timer.clearAll(this);
    KFStallMgr.it.clear();
  }

  override async dealOClock() {
    KFStallMgr.it.clear();
    // Loads the market again if one of its screens is open.
    const isOpen = [STREET, 'StallArenaView'].some((name) => ViewMgr.it.getMediator(name));
    if (isOpen) await Promise.all([this.sendKFStallInfo(), this.sendKFStallEnemyList()]);
  }

  private askTeams() {
    void StallProxy.re.sendCmdStallBattleInfoReqMsg(GlobalData.player.playerId);
  }

  // ---- stalls in the cross-server market

  async sendKFStallInfo() {
    const { stallInfos, serverIds, weekTips } = await SocketClient.it.send(CmdCode.KfStallInfo, {});
    KFStallMgr.it.updateStallVO(stallInfos);
    Object.assign(KFStallMgr.it, { serverIds, weekTips });
    this.sendNotification(CmdCode.KfStallInfo);
  }

  /** Returns a stall of the market. Loads the market first if the stall isn't known yet. */
  async findStall(refId: number) {
    if (!KFStallMgr.it.getStallVOByRefId(refId)) await this.sendKFStallInfo();
    return KFStallMgr.it.getStallVOByRefId(refId);
  }

  async sendKFStallReward(stallRefId: number) {
    const { reward } = await SocketClient.it.send(CmdCode.KfStallReward, { stallRefId });
    showGainTips(reward);
    this.sendNotification(CmdCode.KfStallReward);
    this.askTeams();
  }

  async sendKFStallDelayBuy(type: number, teamRefId: number) {
    const { teamInfo } = await SocketClient.it.send(CmdCode.KfStallDelayBuy, { type, teamRefId });
    if (teamInfo) KFStallMgr.it.getStallVOByRefId(teamInfo.stallRefId)?.updateInfo(teamInfo);
    this.sendNotification(CmdCode.KfStallDelayBuy);
  }

  // ---- battles for stalls

  /**
   * The player's latest attack on a slot of a stall. It may have several battles, which are replayed one after another.
   */
  get curBattleInfo() {
    return this.battle;
  }

  async sendKFStallBattle(refId: number, index: number, talentRefId: number[]) {
    this.battle = new KFStallBattleVO(await SocketClient.it.send(CmdCode.KfStallBattle, { refId, index, talentRefId }));
    this.playBattleResult();
    this.sendNotification(CmdCode.KfStallBattle);
    this.askTeams();
  }

  playBattleResult() {
    return this.battle?.playNext();
  }

  // ---- search for a free stall

  /**
   * Asks the server for a free stall, on the player's own server or in the cross-server market, and shows this stall.
   */
  async sendKFStallSearch(stallArenaRefId: number) {
    const { kfInfo, info } = await SocketClient.it.send(CmdCode.KfStallSearch, { stallArenaRefId });
    if (kfInfo) return this.visitSeat(kfInfo.refId);
    if (!info) return UIHelper.showTips(Lang.p726);
    if (ViewMgr.it.getMediator(LOCAL_STREET)) return this.dealStall(info);
    ViewMgr.it.pushByName(LOCAL_STREET, [HOME, undefined, () => this.dealStall(info)]);
  }

  private async visitSeat(refId: number) {
    await this.sendKFStallInfo();
    const stallVo = KFStallMgr.it.getStallVOByRefId(refId);
    if (!stallVo) return;
    const view = stallVo.type === KFStallType.free ? 'KFStallFreeInfoView' : 'KFStallSingleInfoView';
    this.openInStreet({ view, args: { stallVo } });
  }

  /** Opens a screen on top of the cross-server market's screen. Opens the market's screen first if necessary. */
  openInStreet(pushView: ScreenOpening) {
    if (ViewMgr.it.getMediator(STREET)) ViewMgr.it.pushByName(pushView.view, pushView.args);
    else ViewMgr.it.pushByName(STREET, { pushView });
  }

  /** Switches the open `StallStreetView` to a stall's street, and then opens the stall's details. */
  dealStall({ stallRefId }: { stallRefId: number }) {
    const row = StallRefMgr.it.getStallRefById(stallRefId);
    if (!row) return;
    const show = () => ViewMgr.it.pushByName('StallDetailsView', [stallRefId]);
    void StallProxy.re.sendCmdStallPageInfoReqMsg(row.stallAreaRefId, row.stallPage, show);
  }

  // ---- attacks on the player's stalls

  async sendKFStallTips() {
    this.sendNotification(CmdCode.KfStallTips, await SocketClient.it.send(CmdCode.KfStallTips, {}));
  }

  async sendKFStallBattleReport() {
    this.sendNotification(CmdCode.KfStallBattleReport, await SocketClient.it.send(CmdCode.KfStallBattleReport, {}));
  }

  async sendKFStallEnemyList() {
    const reply = await SocketClient.it.send(CmdCode.KfStallEnemyList, {});
    KFStallMgr.it.enemyIds = reply.enemies.flatMap((enemy) => enemy?.playerId || []);
    EventCenter.eventAll(CmdCode.KfStallEnemyList, reply);
  }

  async sendKFStallEnemyInfo(targetId: number) {
    const { enemy, kuafuTeams, localTeams } = await SocketClient.it.send(CmdCode.KfStallEnemyInfo, { targetId });
    const record = new KFStallEnemyVO();
    record.setData(enemy);
    Object.assign(record, { kuafuTeams, localTeams });
    this.sendNotification(CmdCode.KfStallEnemyInfo, record);
  }

  // ---- leaderboards

  async sendKFStallRankInfo(type: number, index = 1, pageSize = RANK_PAGE) {
    const reply = await SocketClient.it.send(CmdCode.KfStallRankInfo, { type, index, pageSize });
    KFStallMgr.it.updateRank(type, reply);
    RankProxy.re.updateMyRankVo(type, reply.myRank);
    this.sendNotification(CmdCode.KfStallRankInfo);
  }

  // ---- pop-ups about the cross-server market

  /** Opens the dialog with last week's top players in the cross-server market. It appears at most once a week. */
  showWeekPush() {
    if (!OpenMgr.checkOpenId(eFnId.kfStall)) return;
    const shown = Number(CommonProxy.re.getValue(CommonName.KfStallWeekPush)) || 0;
    const now = TimerUtils.serverTime;
    const end = TimerUtils.formatTimeWeekly(now, SUNDAY) + TimerUtils.oneDayMilliseconds;
    if (TimerUtils.formatTimeWeekly(now) <= shown && shown <= end) return;
    timer.once(PUSH_DELAY, this, this.delayOpen);
  }

  private async delayOpen() {
    await this.sendKFStallInfo();
    if (!KFStallMgr.it.weekTips?.players.length) return;
    ViewMgr.it.pushByName('KFStallWeekPushView');
    void CommonProxy.re.sendPlayerAppendInfoSave(CommonName.KfStallWeekPush, String(TimerUtils.serverTime), true);
  }

  /** Shows a pop-up about the cross-server market after login, unless the player has hidden it for today. */
  getSlap() {
    if (!OpenMgr.checkOpenId(eFnId.kfStall)) return;
    if (CommonProxy.re.getIsDayFirst(CommonName.KfStallLoginPush)) EventCenter.eventAll(NotifyName.KFStallLoginPump);
  }
}
