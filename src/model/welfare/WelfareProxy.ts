/**
 * State and requests of the rewards screen (福利): the monthly sign-in, the gifts of the day, and the weekend rewards.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eMonthSignlnSendState } from '../../core/defs/eMonthSignlnSendState';
import { eMonthSignlnSignInAgain } from '../../core/defs/eMonthSignlnSignInAgain';
import { MGNotifyName } from '../../core/defs/MGNotifyName';
import { NotifyName } from '../../core/defs/NotifyName';
import { TEMP_DATA_KEY } from '../../core/defs/TEMP_DATA_KEY';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import { registered } from '../../framework/registered';
import type { CmdPlayerDataVO } from '../../gen/proto/player_pb';
import type {
  CmdGlobalTalentSignForInfoRspMsg,
  CmdMonthSignInInfoRspMsg,
  CmdWeekendRewardInfoRspMsg,
} from '../../gen/proto/signIn_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { showGains, showGainTips } from '../item/showGains';
import { PlayerProxy } from '../player/PlayerProxy';
import { GlobalTalentGiftRefMgr } from './GlobalTalentGiftRefMgr';
import { MonthSignInInfoVO } from './MonthSignInInfoVO';
import { windowOf } from './rewardTimes';

const { FREE_CHECK_IN, SUPPLEMENTARY_SIGNATURE, ONCE_AGAIN } = eMonthSignlnSendState;
const { IS_CHECK_IN, YI_CHECK_IN } = eMonthSignlnSignInAgain;

export class WelfareProxy extends BaseProxy {
  static override readonly NAME = 'WelfareProxy';

  static get re() {
    return registered(this);
  }

  monthSignInInfoVO: MonthSignInInfoVO | null = null;
  /** Ids of the gifts that the player has claimed today. */
  signForRefIds: number[] = [];
  /** Weekend rewards that the player has claimed: 1 for Saturday, 2 for Sunday, 3 for Monday. */
  weekendRewardId: number[] = [];
  /** Number by which the server identifies this week's weekend rewards, 0 if there are none. */
  weekendRound = 0;
  /** True if the pop-up that offers extra diamonds for the next payment has been shown since the client was started. */
  isEggShown = false;
  /**
   * Day on which the player last saw the pop-up that offers extra diamonds for the next payment. The text contains the
   * timestamp of that day's midnight.
   */
  private greetedOn = '';

  override onRegister() {
    SocketClient.it.on(CmdCode.MonthSignInAgainBc, this, this.onSignInAgain);
    EventCenter.ED.on(CmdCode.PlayerGetTempData, this, this.onTempData);
  }

  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.MonthSignInInfo, fn: (reply: CmdMonthSignInInfoRspMsg) => this.onMonth(reply) },
      { cmdCode: CmdCode.WeekendRewardInfo, fn: (reply: CmdWeekendRewardInfoRspMsg) => this.onWeekend(reply) },
      {
        cmdCode: CmdCode.GlobalTalentSignForInfo,
        fn: (reply: CmdGlobalTalentSignForInfoRspMsg) => this.onGifts(reply),
      },
    ];
  }

  /** Reloads the sign-in, the weekend rewards and the gifts at midnight, because a new day has begun. */
  override async dealOClock() {
    await Promise.all([
      this.sendMonthSignInInfo(),
      this.requestWeekendRewardInfo(),
      this.sendGlobalTalentSignForInfo(),
    ]);
  }

  override clear() {
    this.monthSignInInfoVO = null;
    this.signForRefIds = [];
    this.weekendRewardId = [];
    this.weekendRound = 0;
    this.greetedOn = '';
    EventCenter.ED.off(MGNotifyName.EVENT_MEDIATOR_CLOSE, this, this.greet);
  }

  // ---- monthly sign-in

  async sendMonthSignInInfo() {
    this.onMonth(await SocketClient.it.send(CmdCode.MonthSignInInfo, {}));
  }

  async sendMonthSignIn(type: eMonthSignlnSendState) {
    const reply = await SocketClient.it.send(CmdCode.MonthSignIn, { type });
    this.noteSignIn(reply.type, type);
    showGainTips(reply.reward);
    this.sendNotification(CmdCode.MonthSignIn);
  }

  private noteSignIn(done: eMonthSignlnSendState, asked: eMonthSignlnSendState) {
    const month = this.monthSignInInfoVO;
    if (!month) return;
    // `asked` is the sign-in that the client requested, and `done` is the one that the server made. If the client
    // requested the free one and the server made the second one (`ONCE_AGAIN`), the player has made both.
    if (done === FREE_CHECK_IN || (done === ONCE_AGAIN && asked === FREE_CHECK_IN)) {
      month.signIn = true;
      month.currRefId = month.todayRefId;
    }
    if (done === SUPPLEMENTARY_SIGNATURE) month.currRefId++;
    if (done === ONCE_AGAIN) month.signInAgain = YI_CHECK_IN;
  }

  private onMonth(reply: CmdMonthSignInInfoRspMsg) {
    const month = new MonthSignInInfoVO();
    month.setMonthSignInInfoVO(reply);
    this.monthSignInInfoVO = month;
    this.sendNotification(CmdCode.MonthSignInInfo);
  }

  private onSignInAgain() {
    if (!this.monthSignInInfoVO) return;
    this.monthSignInInfoVO.signInAgain = IS_CHECK_IN;
    this.sendNotification(CmdCode.MonthSignInInfo);
  }

  // ---- daily gifts at certain hours

  async sendGlobalTalentSignForInfo() {
    this.onGifts(await SocketClient.it.send(CmdCode.GlobalTalentSignForInfo, {}));
  }

  async sendGlobalTalentSignFor(signForRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.GlobalTalentSignFor, { signForRefId });
    if (!this.signForRefIds.includes(reply.signForRefId)) this.signForRefIds.push(reply.signForRefId);
    showGainTips(reply.reward);
    this.sendNotification(CmdCode.GlobalTalentSignFor);
  }

  private onGifts({ signForRefIds }: CmdGlobalTalentSignForInfoRspMsg) {
    this.signForRefIds = [...signForRefIds];
    this.setAlarms();
    this.sendNotification(CmdCode.GlobalTalentSignForInfo);
  }

  /** Sets timers that update badges and screens at the start and end of the hours in which a gift can be claimed. */
  private setAlarms() {
    const today = TimerUtils.getNowZeroPoint();
    for (const row of GlobalTalentGiftRefMgr.it.getAllRefs()) {
      if (this.signForRefIds.includes(row.refId)) continue;
      for (const time of windowOf(row)) {
        // Adds a millisecond, because the gift can still be claimed at exactly the end of its hours.
        ExpireTimerProxy.re.add(today + time + 1, { name: NotifyName.GlobalTalentSignForTime });
      }
    }
  }

  // ---- weekend rewards

  async requestWeekendRewardInfo() {
    this.onWeekend(await SocketClient.it.send(CmdCode.WeekendRewardInfo, {}));
  }

  async requestWeekendRewardTakeReqMsg(sort: number) {
    const { rewardId, reward } = await SocketClient.it.send(CmdCode.WeekendRewardTake, { sort });
    this.weekendRewardId = [...rewardId];
    showGains(reward);
    this.sendNotification(CmdCode.WeekendRewardTake);
  }

  private onWeekend({ rewardId, round }: CmdWeekendRewardInfoRspMsg) {
    this.weekendRewardId = [...rewardId];
    this.weekendRound = round;
    this.sendNotification(CmdCode.WeekendRewardInfo);
  }

  // ---- talent exchange

  /** Exchanges items for a talent (staff member). Callers have to check first whether the player has enough items. */
  async send2739(refId: number) {
    const { reward } = await SocketClient.it.send(CmdCode.BigFourTalentExchange, { refId });
    showGains(reward);
    this.sendNotification(CmdCode.BigFourTalentExchange);
  }

  // ---- daily pop-up for the payment multiplier

  /**
   * Asks the server on which day the player last saw the pop-up for extra diamonds. `onTempData` gets the answer, and
   * opens the pop-up if that wasn't today.
   */
  async openWelfRechargeEggLoginView() {
    await PlayerProxy.re.sendPlayerGetTempData(TEMP_DATA_KEY.WELFARE_RECHARGE_EGG_LOGIN).catch(goOn);
  }

  private onTempData(record?: CmdPlayerDataVO) {
    if (record?.dataName !== TEMP_DATA_KEY.WELFARE_RECHARGE_EGG_LOGIN) return;
    this.greetedOn = record.data;
    this.greet();
  }

  /**
   * Opens the pop-up that offers extra diamonds for the next payment, unless the player has seen it today. If another
   * screen is open, waits until the player is back in the city.
   */
  private greet() {
    const top = ViewMgr.it.getTop()?.getMediatorName();
    if (top && top !== 'MainCityView') {
      EventCenter.ED.once(MGNotifyName.EVENT_MEDIATOR_CLOSE, this, this.greet);
      return;
    }
    const today = String(TimerUtils.getNowZeroPoint());
    if (this.isEggShown || this.greetedOn === today || !hasEgg()) return goOn();
    if (!ViewMgr.it.pushByName('WelfareRechargeEggLoginView')) return goOn();
    this.isEggShown = true;
    PlayerProxy.re.sendPlayerSaveTempData(TEMP_DATA_KEY.WELFARE_RECHARGE_EGG_LOGIN, today);
  }
}

const hasEgg = () =>
  DynamicActivityProxy.re.activityIsOpen(CmdEnumActivityType.rechargeEgg) && OpenMgr.checkOpenId(eFnId.rechargeEgg);

const goOn = () => EventCenter.eventAll(NotifyName.ACTIVITY_VIEW_CLOSE);
