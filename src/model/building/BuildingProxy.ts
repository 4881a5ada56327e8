/**
 * State and requests of the player's shops (店铺): buying and extending them, workers, talents (staff members) and
 * visitors.
 */
import { PlayerLevelRefMgr } from '../../core/config/PlayerLevelRefMgr';
import { eBUILDING_INDUSTRY_STATE } from '../../core/defs/eBUILDING_INDUSTRY_STATE';
import { eBUILDING_TUPE } from '../../core/defs/eBUILDING_TUPE';
import { eGetWay } from '../../core/defs/eGetWay';
import { eItem } from '../../core/defs/eItem';
import { eUP_AND_DOWN } from '../../core/defs/eUP_AND_DOWN';
import { MainCityTab } from '../../core/defs/MainCityTab';
import { MGNotifyName } from '../../core/defs/MGNotifyName';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { CommonSortUtil } from '../../core/util/CommonSortUtil';
import { StringUtil } from '../../core/util/StringUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import { timer } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { callByName } from '../../framework/callByName';
import { EventCenter } from '../../framework/EventCenter';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import { registered } from '../../framework/registered';
import type {
  CmdBuildingInfoListRspMsg,
  CmdBuildingLevelUpRspMsg,
  CmdIndustryInfo,
  CmdIndustryInfoBC,
  CmdIndustryInfoCanUnlockBC,
  CmdIndustryRecruitmentBC,
  CmdIndustryTalentOperaRspMsg,
  CmdPositionVO,
  CmdStartActivityRspMsg,
  CmdUnlockIndustryRspMsg,
} from '../../gen/proto/building_pb';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { BeMgr } from '../../runtime/be/BeMgr';
import { BeTransVO } from '../../runtime/be/BeTransVO';
import { SysLog } from '../../runtime/log/loggers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ItemUtils } from '../item/ItemUtils';
import { showGains } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { TalentProxy } from '../talent/TalentProxy';
import { BuildingProfit } from './BuildingProfit';
import { BuildingRefMgr } from './config/BuildingRefMgr';
import { WorkerPriceRefMgr } from './config/WorkerPriceRefMgr';
import { BuildBaseInfoVO, EMPTY_SEAT, IndustryInfoVO } from './IndustryInfoVO';
import { IndustryProxy } from './IndustryProxy';
import { tellIncome, withIncomeFrame } from './incomeFrame';
import { LuckyCatProxy } from './LuckyCatProxy';
import { RandomEvents } from './RandomEvents';

declare global {
  interface NewsBodies {
    [NotifyName.BUILDING_SHOW_BUILDING_DETAIL]: number | readonly [refId: number, origin: string];
    [NotifyName.FIRE_WORKS]: CmdStartActivityRspMsg;
  }
}

const UNLOCK_TIPS = 'IndustryUnlockTips';
/** Screens on which the dialog about a new shop may appear. */
const HOMES = ['MainCityView', 'MainlineChapterView'];
/** Milliseconds to wait before the dialog about a new shop appears, because the story may open another screen first. */
const SETTLED = 600;

export class BuildingProxy extends BaseProxy {
  static override readonly NAME = 'BuildingProxy';

  static get re() {
    return registered(this);
  }

  private readonly buildings = new Map<number, IndustryInfoVO>();
  private readonly events = new RandomEvents();
  /** Shop that the player can buy now, but hasn't been told about yet. */
  private unlockWaiting: CmdIndustryInfoCanUnlockBC | null = null;

  override onRegister() {
    const { it: socket } = SocketClient;
    socket.on(CmdCode.IndustryInfoBc, this, this.onInfo);
    socket.on(CmdCode.IndustryInfoCanUnlockBc, this, this.onCanUnlock);
    socket.on(CmdCode.IndustryRecruitmentBc, this, this.onWorkers);
    EventCenter.ED.on(CmdCode.PlayerBc, this, this.waitForVisitors);
    // When a screen closes, tries again to show the dialog about a new shop: it doesn't appear over other screens.
    EventCenter.ED.on(MGNotifyName.EVENT_MEDIATOR_CLOSE, this, this.showUnlockLater);
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.BuildingInfoList, fn: (reply: CmdBuildingInfoListRspMsg) => this.onList(reply) };
  }

  override clear() {
    this.buildings.clear();
    this.events.clear();
    this.unlockWaiting = null;
  }

  // ---- data of the player's shops

  get industryInfoVOs() {
    return [...this.buildings.values()];
  }

  getIndustryInfoVO(buildingRefId: number) {
    return this.buildings.get(buildingRefId);
  }

  get totalStaffNum() {
    return this.industryInfoVOs.reduce((sum, { workerNum }) => sum + workerNum, 0);
  }

  private onList(reply: CmdBuildingInfoListRspMsg) {
    this.setInfos(reply.industry);
    if (reply.furniture) IndustryProxy.re.setInfo(reply.furniture);
    if (reply.flower) IndustryProxy.re.setFlowerInfo(reply.flower);
    LuckyCatProxy.re.setLuckyCatInfos(reply.catInfo);
    this.sendNotification(CmdCode.BuildingInfoList, reply);
  }

  /** Updates the shops. Ignores those that are missing in the data table. */
  private setInfos(industry: readonly CmdIndustryInfo[]) {
    for (const info of industry) {
      const refId = info.baseInfo?.refId ?? 0;
      if (BuildingRefMgr.it.getBuildingRefById(refId)) this.buildings.set(refId, IndustryInfoVO.create(info));
    }
  }

  // ---- buying and extending shops

  async sendUnlockIndustry(buildingRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.UnlockIndustry, { buildingRefId });
    this.onUnlocked(reply, buildingRefId);
  }

  private onUnlocked(reply: CmdUnlockIndustryRspMsg & { operationId?: string }, buildingRefId: number) {
    const before = BuildingProfit.total();
    if (reply.industry) this.setInfos([reply.industry]);
    ViewMgr.it.popByName('BuildingBuildlDialog');
    if (reply.operationId) BeMgr.it.bindView('BuildingBuySucDialog', BeTransVO.createById(reply.operationId));
    // Shows the new shop before dialogs about rewards or a new level.
    const { PriorityPurchase } = DialogViewManager;
    DialogViewManager.ins().pushWithPriority(PriorityPurchase, 'BuildingBuySucDialog', [
      buildingRefId,
      BuildingProxy.NAME,
    ]);
    tellIncome(before);
    this.sendNotification(CmdCode.UnlockIndustry, reply);
  }

  async sendBuildingLevelUp(buildingRefId: number) {
    this.onLevelUp(await SocketClient.it.send(CmdCode.BuildingLevelUp, { buildingRefId }));
  }

  private onLevelUp(reply: CmdBuildingLevelUpRspMsg) {
    const { refId = 0, level = 0 } = reply.info ?? {};
    const building = this.getIndustryInfoVO(refId);
    if (building && BuildingRefMgr.it.getBuildingRefById(refId)?.type === eBUILDING_TUPE.shop) {
      const profit = BuildingProfit.ofBuilding(refId);
      withIncomeFrame(() => {
        building.buildBaseInfoVO = BuildBaseInfoVO.create(reply.info);
        building.setTalentInfoUnlock();
      });
      const { PriorityPurchase } = DialogViewManager;
      DialogViewManager.ins().pushWithPriority(PriorityPurchase, 'BuildingExtensionSucDialog', [
        refId,
        level - 1,
        profit,
      ]);
    }
    this.tellGains(reply);
    this.sendNotification(CmdCode.BuildingLevelUp, reply);
  }

  /** Shows renown as a short message, and all other rewards in a dialog. */
  private tellGains({ reward }: CmdBuildingLevelUpRspMsg) {
    const items = ItemUtils.server2itemList(reward);
    const index = items.findIndex(({ itemRefId }) => itemRefId === eItem.RENOWN);
    if (index >= 0) {
      const [renown] = items.splice(index, 1);
      UIHelper.showTips(`${renown.itemName}+${renown.count}`);
    }
    if (items.length) showGains(items);
  }

  // ---- hiring workers

  async sendIndustryRecruitment(buildingRefId: number, count: number) {
    const reply = await SocketClient.it.send(CmdCode.IndustryRecruitment, { buildingRefId, count });
    const building = this.known(reply.buildingRefId);
    if (!building) return;
    withIncomeFrame(() => {
      building.workerNum = reply.workerNum;
      building.workerCost = Number(reply.workerCost);
    });
    EventCenter.eventAll(CmdCode.IndustryRecruitment);
  }

  async sendWorkerTenCount(_buildingRefId: number, tenCount: boolean) {
    const reply = await SocketClient.it.send(CmdCode.WorkerTenCount, { tenCount });
    GlobalData.player.buildingTenCount = reply.tenCount;
    this.sendNotification(CmdCode.WorkerTenCount, reply);
  }

  private onWorkers({ buildingRefId, workerNum }: CmdIndustryRecruitmentBC) {
    const building = this.getIndustryInfoVO(buildingRefId);
    if (!building) return;
    const change = workerNum - building.workerNum;
    const row = BuildingRefMgr.it.getBuildingRefById(buildingRefId);
    if (change && row) {
      UIHelper.showTips(StringUtil.format(Lang.w93, row.name, change > 0 ? '+' : '-', Math.abs(change)));
    }
    withIncomeFrame(() => {
      building.workerNum = workerNum;
    });
    EventCenter.eventAll(CmdCode.IndustryRecruitment);
  }

  // ---- talents (staff members) who work in the shops

  async sendIndustryTalentOpera(
    buildingRefId: number,
    seat: Pick<CmdPositionVO, 'index' | 'refId'>,
    type: eUP_AND_DOWN,
  ) {
    if (buildingRefId <= 0 || seat.refId <= 0 || seat.index < 0) return;
    const talentInfo = { index: seat.index, refId: seat.refId };
    this.onSeats(await SocketClient.it.send(CmdCode.IndustryTalentOpera, { buildingRefId, talentInfo, type }), type);
  }

  private onSeats(reply: CmdIndustryTalentOperaRspMsg, type: eUP_AND_DOWN) {
    const building = this.known(reply.buildingRefId);
    if (!building) return;
    withIncomeFrame(() => {
      // A talent (staff member) can only work in one place, so they leave their old slot first.
      for (const { refId } of reply.talentInfo) this.leaveSeat(refId);
      building.setTalentInfo(reply.talentInfo);
    });
    if (type === eUP_AND_DOWN.up) {
      for (const { refId } of reply.talentInfo) {
        const talent = TalentProxy.re.getTalentInfoVO(refId);
        if (talent) talent.oldCityIndex = 0;
      }
    }
    this.sendNotification(CmdCode.IndustryTalentOpera, reply);
  }

  private leaveSeat(talentRefId: number) {
    if (talentRefId <= 0) return;
    for (const building of this.buildings.values()) {
      const index = building.getTalentIndexInfo(talentRefId);
      if (index >= 0) building.setTalentInfo([{ index, refId: EMPTY_SEAT }]);
    }
  }

  private known(buildingRefId: number) {
    const building = this.getIndustryInfoVO(buildingRefId);
    if (!building)
      SysLog.error(`the server's reply names a shop that the player's data doesn't contain: ${buildingRefId}`);
    return building;
  }

  // ---- pushes from the server

  private onInfo(push: CmdIndustryInfoBC) {
    withIncomeFrame(() => this.setInfos(push.industry));
    this.sendNotification(CmdCode.IndustryInfoBc, push);
  }

  private onCanUnlock(push: CmdIndustryInfoCanUnlockBC) {
    const building = this.getIndustryInfoVO(push.buildingRefId);
    if (!building) return;
    building.state = eBUILDING_INDUSTRY_STATE.canUnlock;
    this.unlockWaiting = push;
    this.showUnlockLater();
    this.sendNotification(CmdCode.IndustryInfoCanUnlockBc, push);
  }

  /** Shows the dialog about a new shop after a moment, because another screen may open first. */
  private showUnlockLater() {
    if (this.unlockWaiting) timer.once(SETTLED, this, this.showWaitingUnlock);
  }

  private showWaitingUnlock() {
    if (!this.unlockWaiting) return;
    // Leaves this dialog to the new-player guide if the guide's current step opens it.
    if (callByName('GuideMgr', 'isAbout', UNLOCK_TIPS)) this.unlockWaiting = null;
    // The dialog appears only on the screens in `HOMES`, and only while no other pop-up is open.
    else if (DialogViewManager.ins().isIdle && HOMES.includes(ViewMgr.it.getTop()?.getMediatorName() ?? '')) {
      const { buildingRefId } = this.unlockWaiting;
      this.unlockWaiting = null;
      const isToBuy = () => this.getIndustryInfoVO(buildingRefId)?.state === eBUILDING_INDUSTRY_STATE.canUnlock;
      DialogViewManager.ins().pushNews(UNLOCK_TIPS, buildingRefId, isToBuy);
    }
  }

  // ---- shop celebration (fireworks over the shops)

  async sendStartActivity() {
    const reply = await SocketClient.it.send(CmdCode.StartActivity, {});
    ViewMgr.it.popByName('ActivityDialog');
    this.sendNotification(NotifyName.FIRE_WORKS, reply);
  }

  // ---- visitors who give rewards

  getEvent() {
    return this.events.event;
  }

  getEventLength() {
    return this.events.count;
  }

  setEventCount(count: number) {
    this.events.setCount(count);
  }

  getOneKey() {
    return this.events.isOneKey;
  }

  getBuildingEvents(buildingRefId: number) {
    return this.events.ofBuilding(buildingRefId);
  }

  getBuildingEvent(buildingRefId: number, eventRefId: number) {
    return this.events.inStreet(buildingRefId, eventRefId);
  }

  removeBuildingEvent(buildingRefId: number, eventRefId: number) {
    this.events.remove(buildingRefId, eventRefId);
  }

  async sendBuildingRandomEventInfo() {
    const reply = await SocketClient.it.send(CmdCode.BuildingRandomEventInfo, {}, true);
    this.events.take(reply);
    this.sendNotification(CmdCode.BuildingRandomEventInfo, reply);
    if (reply.attr.length) GlobalData.player.update(reply.attr);
    // Only waits for a time in the future. Otherwise, the visitors would be loaded again at once, in an endless loop.
    if (GlobalData.player.nextFixedTime > TimerUtils.serverTime) this.waitForVisitors();
  }

  async sendBuildingRandomEventComplete(buildingRefId: number, eventRefId: number, chooseRefId?: number) {
    const choice = chooseRefId ? { chooseRefId } : {};
    const request = { buildingRefId, eventRefId, ...choice };
    const reply = await SocketClient.it.send(CmdCode.BuildingRandomEventComplete, request);
    this.events.complete(reply);
    this.sendNotification(CmdCode.BuildingRandomEventComplete, reply);
  }

  async sendBuildingRandomEventSetOneKey(oneKey: boolean) {
    await SocketClient.it.send(CmdCode.BuildingRandomEventSetOneKey, { oneKey });
    this.events.isOneKey = oneKey;
  }

  async sendBuildingRandomEventOneKey() {
    const { reward } = await SocketClient.it.send(CmdCode.BuildingRandomEventOneKey, {});
    this.events.setCount(0);
    this.events.create(null);
    if (reward.length) showGains(reward);
    this.sendNotification(CmdCode.BuildingRandomEventOneKey);
  }

  private waitForVisitors() {
    const { nextFixedTime } = GlobalData.player;
    if (nextFixedTime) ExpireTimerProxy.re.add(nextFixedTime, { name: NotifyName.RefreshNextFixedTime });
  }

  randomTime(time: number) {
    if (time) ExpireTimerProxy.re.add(time, { name: NotifyName.REFRESH_RANDOM_LIST_EVENT });
  }

  // ---- links that open a shop

  /** Opens the first shop whose level is below `level`. If there is none, opens the first shop of all. */
  openBuildingDetailByLevel(level: number, from = '') {
    const shop = this.inOrder.find((building) => building.level < level) ?? this.inOrder[0];
    this.openDetail(shop && [shop.refId, from]);
  }

  /** Opens the shop with the fewest workers. */
  openBuildingDetailByLessWorker() {
    const shops = this.inOrder;
    const fewest = shops.reduce(
      (best, shop) => (shop.level > 0 && shop.workerNum < best.workerNum ? shop : best),
      shops[0],
    );
    this.openDetail(fewest?.refId);
  }

  /** Opens the first shop that has a free slot for a talent (staff member). */
  openBuildingSend() {
    const hasSeat = ({ isUnlock, talentInfo }: IndustryInfoVO) =>
      isUnlock && talentInfo.some((seat) => seat.unlock && seat.refId === EMPTY_SEAT);
    this.openDetail((this.inOrder.find(hasSeat) ?? this.inOrder[0])?.refId);
  }

  /** Opens the first shop that can take more workers. */
  openBuildingRecruit() {
    const most = PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)?.maxWorkerNum ?? 0;
    const takesMore = ({ isUnlock, workerNum, industryRefId }: IndustryInfoVO) =>
      isUnlock && workerNum < most && !WorkerPriceRefMgr.it.workNumIsMax(industryRefId, workerNum);
    this.openDetail((this.inOrder.find(takesMore) ?? this.inOrder[0])?.refId);
  }

  /** Opens the unlocked shop with the lowest level, because the player should upgrade it next. */
  openBuildingExtension() {
    this.openDetail(CommonSortUtil.sortThreeKey(this.inOrder)[0]?.refId);
  }

  private get inOrder() {
    return this.industryInfoVOs.sort((a, b) => a.refId - b.refId);
  }

  private openDetail(body?: number | readonly [refId: number, origin: string]) {
    if (body) this.enterShop(body);
    else callByName('GetWayMgr', 'pushMediatorOfId', eGetWay.mainShop);
  }

  /** Opens a shop. Switches to the shopping street first, because only that screen can open shops. */
  enterShop(shop: number | readonly [refId: number, origin: string]) {
    EventCenter.event(NotifyName.MAIN_CITY_CHANGE_TAB, MainCityTab.mainShop);
    EventCenter.eventAll(NotifyName.BUILDING_SHOW_BUILDING_DETAIL, shop);
  }
}
