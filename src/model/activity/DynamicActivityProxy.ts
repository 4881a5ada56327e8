/**
 * Keeps the server's list of timed activities, and tells other code when one begins, changes or ends.
 * Also opens two pop-ups after the login: packs from the travelling merchant, and pictures of current activities.
 */
import { Hour, Second } from '../../core/defs/Constants';
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { DynamicActivityState } from '../../core/defs/DynamicActivityState';
import { eFnId } from '../../core/defs/eFnId';
import { NotifyName } from '../../core/defs/NotifyName';
import { TEMP_DATA_KEY } from '../../core/defs/TEMP_DATA_KEY';
import { Lang } from '../../core/text/Lang';
import { activityPhase } from '../../core/util/activityPhase';
import { readJson } from '../../core/util/readJson';
import { TimerUtils } from '../../core/util/TimerUtils';
import { timer } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { callByName } from '../../framework/callByName';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdDynamicActivityAddOrUpdateBC,
  CmdDynamicActivityDeleteBC,
  CmdDynamicActivityVO,
  CmdGetDynamicActivityInfoRspMsg,
} from '../../gen/proto/activity_pb';
import type { CmdPlayerDataVO } from '../../gen/proto/player_pb';
import type {
  CmdTravelMerchantGift,
  CmdTravelMerchantGiftBuyBC,
  CmdTravelMerchantGiftInfoRspMsg,
} from '../../gen/proto/travelMerchant_pb';
import { endActivity } from '../../mg/view/common/closeWithActivity';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { badgeControllers } from '../../redpoint/badgeControllers';
import { LogEvent } from '../../runtime/log/LogEvent';
import { NetLog } from '../../runtime/log/loggers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { FuncOpenProxy } from '../funcOpen/FuncOpenProxy';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { showGains } from '../item/showGains';
import { PlayerProxy } from '../player/PlayerProxy';
import { ActivityEntry } from './ActivityEntry';
import { praisedNow } from './activityPump';
import { DynamicActivityVO } from './DynamicActivityVO';

declare global {
  interface NewsBodies {
    [DynamicActivityNames.ACTIVITY_ADD_UPDATE]: DynamicActivityVO;
    [DynamicActivityNames.ACTIVITY_REMOVE]: DynamicActivityVO;
  }
}

/** Pack that the travelling merchant (远方商队) sells. */
export interface TravelMerchantGiftRef {
  refId: number;
  name: string;
  /** 1 if the pack costs real money, 2 if it costs items. */
  giftType: 1 | 2;
  productId: number;
  /** Price, if the pack costs items. It is an item string, such as "1_100002_50" for 50 diamonds. */
  cost: string;
  /** Value of the contents divided by the price, in ten-thousandths: 30000 if they are worth three times the price. */
  discount: number;
  gift: string;
  buyLimitCount: number;
  sort: number;
  /**
   * The names are swapped: `startDay` is the last day on which the pack is sold, and `endDay` is the first. Day 1 is
   * the activity's first day.
   */
  startDay: number;
  endDay: number;
}

declare global {
  interface ActivityTables {
    travelMerchantGiftRef: TravelMerchantGiftRef;
  }
}

const tags: Partial<Record<DynamicActivityState, 't6' | 'p180' | 'p181' | 't7' | 't8'>> = {
  [DynamicActivityState.notStart]: 't6',
  [DynamicActivityState.ongoing]: 'p180',
  [DynamicActivityState.activityEnd]: 'p181',
  [DynamicActivityState.rewarding]: 't7',
  [DynamicActivityState.rewardEnd]: 't8',
  [DynamicActivityState.closed]: 'p181',
};

/**
 * The activities are checked every second. If more than this time passes between two checks, the device was asleep or
 * the server's clock was changed.
 */
const LEAP = Hour / 2;

export class DynamicActivityProxy extends BaseProxy {
  static override readonly NAME = 'DynamicActivityProxy';

  static get re() {
    return registered(this);
  }

  /** Activities in the server's order. New ones are added at the end. */
  private activities: DynamicActivityVO[] = [];
  /** Server time at which the activities were last checked for changes, or infinity before the first check. */
  private checkedAt = Number.POSITIVE_INFINITY;
  private readonly limitCaravanMap = new Map<number, CmdTravelMerchantGift>();
  /** True until the player first opens the travelling merchant's screen. Its button shows a badge until then. */
  private limitCaravanRP = true;
  /** `openPump` is the time at which the player last hid the activity pop-up for the rest of the day. */
  private _activityPumpSelect = { openPump: '' };

  override onRegister() {
    SocketClient.it.on(CmdCode.DynamicActivityAddOrUpdate, this, this.onAddOrUpdate);
    SocketClient.it.on(CmdCode.DynamicActivityDelete, this, this.onDelete);
    SocketClient.it.on(CmdCode.TravelMerchantGiftBuyBc, this, this.onGiftBought);
    EventCenter.ED.on(CmdCode.PlayerGetTempData, this, this.onTempData);
    timer.loop(Second, this, this.checkActivity);
  }

  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.GetDynamicActivityInfo, fn: (reply: CmdGetDynamicActivityInfoRspMsg) => this.onList(reply) },
      { cmdCode: CmdCode.TravelMerchantGiftInfo, fn: (reply: CmdTravelMerchantGiftInfoRspMsg) => this.onGifts(reply) },
    ];
  }

  override async dealOClock() {
    this.onList(await SocketClient.it.send(CmdCode.GetDynamicActivityInfo));
  }

  override clear() {
    this.activities = [];
    this.checkedAt = Number.POSITIVE_INFINITY;
    this.limitCaravanMap.clear();
    this._activityPumpSelect = { openPump: '' };
  }

  // ---- finding timed activities

  /** Returns the first activity of a type, even if it is switched off or isn't running. */
  getActivityVO(type: CmdEnumActivityType) {
    return this.activities.find(({ activityType }) => activityType === type) ?? null;
  }

  /** Returns all activities of a type that are switched on and not closed. */
  getActivityVOs(type: CmdEnumActivityType) {
    return this.activities.filter(({ activityType, isOpen, noClose }) => activityType === type && isOpen && noClose);
  }

  getActivityVOById(id: string) {
    return this.activities.find(({ activityId, isOpen }) => activityId === id && isOpen) ?? null;
  }

  activityIsOpen(type: CmdEnumActivityType) {
    return this.getActivityVO(type)?.isOpen ?? false;
  }

  getActivityState(activity: DynamicActivityVO | null | undefined) {
    if (!activity) return { state: DynamicActivityState.notOpen, tag: '', leftTime: 0 };
    const { state, leftTime } = activityPhase(activity, TimerUtils.serverTime);
    const tag = tags[state];
    return { state, tag: tag ? Lang[tag] : '', leftTime };
  }

  getActivityStateByActivityId(id: string) {
    return this.getActivityState(this.getActivityVOById(id));
  }

  activityIsOpenAndGoing(id: string | null | undefined) {
    return !!id && this.getActivityStateByActivityId(id).state === DynamicActivityState.ongoing;
  }

  activityIsOpenAndGoingByType(type: CmdEnumActivityType) {
    return this.getActivityVOs(type).some(({ activityId }) => this.activityIsOpenAndGoing(activityId));
  }

  /** Returns the activity from which an icon on the city screen takes its picture, name and times. */
  getActivityVOByOpenId(fnId: number, activityId = ''): DynamicActivityVO | null {
    const { kind, face } = ActivityEntry.of(fnId)?.place ?? {};
    if (kind === undefined || !face) return null;
    if (face === 'first') return this.getActivityVO(kind);
    if (face === 'own') return activityId ? this.getActivityVOById(activityId) : null;
    return face(fnId) ?? null;
  }

  // ---- changes in the list of activities

  private onList({ dynamicActivityInfo: records }: CmdGetDynamicActivityInfoRspMsg) {
    // Removes closed activities and sends an event for each. This has to happen first, because the new list doesn't
    // contain closed activities.
    this.checkActivity();
    if (records.length) {
      this.activities = records.filter(isInOrder).map((record) => this.recordOf(record));
      EventCenter.eventAll(DynamicActivityNames.ACTIVITY_ALL_REFRESH);
    }
    this.checkActivity();
    callByName('EasyPassProxy', 'sendDynamicTaskInfoList');
    EventCenter.eventAll(CmdCode.GetDynamicActivityInfo);
  }

  /** Returns the object for an activity, with the new data. Reuses the existing object, because other code keeps it. */
  private recordOf(message: CmdDynamicActivityVO): DynamicActivityVO {
    const known = this.activities.find(({ activityId }) => activityId === message.activityId);
    return known?.renew(message) ?? DynamicActivityVO.create(message);
  }

  private onAddOrUpdate({ dynamicActivityInfo: record }: CmdDynamicActivityAddOrUpdateBC) {
    if (!record) return;
    const { activityId, activityType } = record;
    NetLog.info('activity added or updated:', activityId, record.activityName);
    // Removes the previous round of this activity first, because `getActivityVO` returns the first activity of a type.
    this.checkActivity();
    const activity = this.recordOf(record);
    if (!this.activities.includes(activity)) {
      this.activities.push(activity);
      EventCenter.event(DynamicActivityNames.ACTIVITY_ADD, activityId);
      if (activityType === CmdEnumActivityType.TravelMerchant) this.showLimitCaravanGift(true);
    }
    EventCenter.eventAll(DynamicActivityNames.ACTIVITY_ADD_UPDATE, activity);
    this.sendNotification(CmdCode.DynamicActivityAddOrUpdate, activity);
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON, activityId, activityType);
  }

  private onDelete({ activityId }: Pick<CmdDynamicActivityDeleteBC, 'activityId'>) {
    NetLog.info('activity removed:', activityId);
    const activity = this.activities.find((known) => known.activityId === activityId);
    if (!activity) return;
    endActivity(activityId, () => this.remove(activity));
  }

  private remove(activity: DynamicActivityVO) {
    const { activityId } = activity;
    this.activities = this.activities.filter((other) => other !== activity);
    // Forgets how often packs were bought, because the next travelling merchant sells packs with the same ids.
    for (const [refId, gift] of this.limitCaravanMap)
      if (gift.activityId === activityId) this.limitCaravanMap.delete(refId);
    EventCenter.eventAll(DynamicActivityNames.ACTIVITY_REMOVE, activity);
    this.sendNotification(CmdCode.DynamicActivityDelete, activity);
  }

  /** Sends an event for activities whose rewards can be claimed from now on, and removes closed activities. */
  private checkActivity() {
    if (!this.activities.length) return;
    const types: CmdEnumActivityType[] = [];
    const hasJumped = TimerUtils.serverTime - this.checkedAt > LEAP;
    this.checkedAt = TimerUtils.serverTime;
    for (const activity of this.activities) {
      const { state } = activityPhase(activity, TimerUtils.serverTime);
      if (state === DynamicActivityState.rewarding && !activity.rewardingEvent) {
        activity.rewardingEvent = true;
        types.push(activity.activityType);
      }
      if (state === DynamicActivityState.closed) this.onDelete(activity);
    }
    if (types.length) EventCenter.eventAll(DynamicActivityNames.ACTIVITY_REWARDING, types);
    // The time jumps if the device was asleep or the server's clock was changed. Everything that depends on the time is
    // then checked again.
    if (hasJumped) EventCenter.eventAll(DynamicActivityNames.ACTIVITY_ALL_REFRESH);
  }

  // ---- packs from the travelling merchant

  getLimitCaravanGiftMap(): ReadonlyMap<number, CmdTravelMerchantGift> {
    return this.limitCaravanMap;
  }

  /** Returns true if the player can still buy one of today's packs. */
  hasLimitCaravanGift() {
    const activity = this.getActivityVO(CmdEnumActivityType.TravelMerchant);
    const now = TimerUtils.serverTime;
    if (!activity || activity.startTime >= now || activity.endTime <= now) return false;
    const isLeft = ({ refId, buyLimitCount }: TravelMerchantGiftRef) =>
      (this.limitCaravanMap.get(refId)?.buyCount ?? 0) < buyLimitCount;
    return this.getLimitCaravanGifts(activity).some(isLeft);
  }

  /**
   * Returns the packs that are sold on the activity's current day. The names in the data are swapped: `endDay` is the
   * first day of the sale, and `startDay` is the last.
   */
  getLimitCaravanGifts(activity: DynamicActivityVO) {
    const { day } = activity;
    if (day <= 0) return [];
    return activity.rows('travelMerchantGiftRef').filter(({ startDay, endDay }) => startDay >= day && day >= endDay);
  }

  /**
   * Opens the travelling merchant's screen if packs are left. `force` opens it even if the player has bought all packs.
   * The event `LIMIT_CARAVAN_GIFT_CLOSE` is sent when the screen closes, or at once if it doesn't open.
   */
  showLimitCaravanGift(force = false) {
    const isOpen = FuncOpenProxy.re.isOpen(eFnId.limitCaravan);
    if (isOpen && (force || this.hasLimitCaravanGift())) {
      this.sendNotification(NotifyName.Open_LimitCaravanView);
      return;
    }
    if (isOpen) badgeControllers.get('limitCaravanCtrl')?.init();
    EventCenter.eventAll(NotifyName.LIMIT_CARAVAN_GIFT_CLOSE);
  }

  hasLimitCaravanRP() {
    return this.limitCaravanRP;
  }

  resetLimitCaravanRP() {
    this.limitCaravanRP = false;
    badgeControllers.get('limitCaravanCtrl')?.init();
  }

  async sendTravelMerchantGiftBuy(activityId: string, giftRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.TravelMerchantGiftBuy, { activityId, giftRefId });
    const buyCount = (this.limitCaravanMap.get(reply.giftRefId)?.buyCount ?? 0) + 1;
    this.limitCaravanMap.set(reply.giftRefId, { ...reply, $typeName: 'CmdTravelMerchantGift', buyCount });
    this.sendNotification(CmdCode.TravelMerchantGiftBuy);
    showGains(reply.reward);
  }

  private onGifts({ gifts }: CmdTravelMerchantGiftInfoRspMsg) {
    for (const gift of gifts) this.limitCaravanMap.set(gift.giftRefId, gift);
    if (gifts.length) this.sendNotification(CmdCode.TravelMerchantGiftInfo);
  }

  private onGiftBought({ gift }: CmdTravelMerchantGiftBuyBC) {
    if (!gift) return;
    this.limitCaravanMap.set(gift.giftRefId, gift);
    this.sendNotification(CmdCode.TravelMerchantGiftBuyBc);
    showGains(gift.reward);
  }

  // ---- activity pop-up (pictures of current activities)

  /**
   * Opens the activity pop-up if there are pictures to show.
   * The event `ACTIVITY_PUMP_CLOSE` is sent when the pop-up closes, or at once if it doesn't open.
   */
  pushActivityPump() {
    const rows = OpenMgr.checkOpenId(eFnId.activityPump) ? this.pumpRows() : [];
    if (rows.length) DialogViewManager.ins().push('ActivityPumpDialog', [rows]);
    else EventCenter.event(NotifyName.ACTIVITY_PUMP_CLOSE);
  }

  private pumpRows() {
    const activity = this.getActivityVO(CmdEnumActivityType.activityPump);
    return activity && !this.isPumpMuted ? praisedNow(activity.rows('activityPumpRef')) : [];
  }

  /** True if the player has hidden the activity pop-up for the rest of the day. */
  get isPumpMuted() {
    const { openPump } = this._activityPumpSelect;
    return !!openPump && TimerUtils.isToday(Number(openPump));
  }

  getActivityPumpSelect() {
    return this._activityPumpSelect.openPump;
  }

  /**
   * Hides the activity pop-up for the rest of the day if `openPump` is the current server time, and shows it again if
   * `openPump` is ''.
   */
  setActivityPumpSelect(openPump: string) {
    this._activityPumpSelect.openPump = openPump;
    const data = JSON.stringify(this._activityPumpSelect);
    return PlayerProxy.re.sendPlayerSaveTempData(TEMP_DATA_KEY.ACTIVITY_PUMP_SELECT, data);
  }

  private onTempData(record?: CmdPlayerDataVO) {
    if (record?.dataName !== TEMP_DATA_KEY.ACTIVITY_PUMP_SELECT) return;
    this._activityPumpSelect = { openPump: '', ...readJson(record.data, {}) };
  }
}

/** Returns true if the activity's times are in the right order. Otherwise logs an error, and the activity is ignored. */
function isInOrder(record: CmdDynamicActivityVO) {
  const { activityId, activityName, startTime, awardStartTime, awardEndTime, closeTime } = record;
  if (startTime <= awardStartTime && awardEndTime <= closeTime) return true;
  const fault =
    `活动时间配置错误,请检查：activityId:${activityId},activityName:${activityName},startTime:${startTime}` +
    `,awardStartTime:${awardStartTime},closeTime:${closeTime}`;
  NetLog.error(fault);
  LogEvent.logException(fault);
  return false;
}
