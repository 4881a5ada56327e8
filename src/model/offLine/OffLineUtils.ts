/**
 * Opens pop-ups after the login, such as the offline income (离线收益) and offers. Each one opens when the one before it
 * has closed, or has nothing to show.
 * At most two pop-ups open by themselves. Players can open the others with buttons on the city screen.
 */
import { Minute } from '../../core/defs/Constants';
import { eFnId } from '../../core/defs/eFnId';
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import type { Listener } from '../../engine';
import { AppFacade } from '../../framework/AppFacade';
import { callByName } from '../../framework/callByName';
import { EventCenter } from '../../framework/EventCenter';
import { single } from '../../framework/single';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import type { PlainScreen, ScreenOpening } from '../../mg/view/common/screenArgs';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { SdkPlatform } from '../../sdk/SdkPlatform';
import { EnterGameProxy } from '../enterGame/EnterGameProxy';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { GlobalData } from '../player/GlobalData';
import { timeAway } from '../player/timeAway';

/** Screens that features open by sending an event. The keys are the events. */
const requested = {
  [NotifyName.BuildingStarNewLoginPump]: 'BuildingNewStarAuditionPumpDialog',
  [NotifyName.BlessLotteryLoginPump]: 'BlessLotteryMainView',
  [NotifyName.KFStallLoginPump]: 'KFStallPushView',
} as const;

/** Functions that return true if the platform supports a feature, such as following the game on Weibo. */
const hostCan: Partial<Record<eFnId, () => boolean>> = {
  [eFnId.WeiBoPush]: () => !!GameConfig.gameConfig().channelJsonConfigs?.weiBoUrl,
  [eFnId.WeiXinPush]: () => SdkPlatform.hostCan('sendSubscribe'),
};

/** How many pop-ups open by themselves at most: the offline income and one other. */
const MOST = 2;

export class OffLineUtils {
  /** IDs of the features in the latest `FUC_OPEN_NEW` event, which reports newly unlocked features. */
  private opened: readonly number[] = [];
  /** How many pop-ups have opened by themselves since the client started. */
  private shown = 0;

  /** Starts to listen for events. Further calls do nothing. */
  static init() {
    single(OffLineUtils);
  }

  /**
   * Starts the series of pop-ups after the login. Allows one pop-up fewer if the player has just read notices, or has
   * already logged in today.
   */
  static openOffLine(hasNotices = false) {
    if (hasNotices || !GlobalData.player.vo.todayFirstLogin) single(OffLineUtils).shown++;
    if (ViewMgr.it.getMediator('NoticeLoginView')) return;
    const goOn = () => EventCenter.eventAll(NotifyName.ACTIVITY_VIEW_CLOSE);
    // The city screen opens the welcome gifts at the same time, so they count as a pop-up.
    const hasGifts = EnterGameProxy.re.hasGiftsForLogin;
    if (hasGifts) single(OffLineUtils).shown++;
    // Skips the pop-up about a payment bonus if the player sees notices or welcome gifts.
    if (hasNotices || hasGifts) goOn();
    else ask('WelfareProxy', 'openWelfRechargeEggLoginView', goOn);
  }

  constructor() {
    this.always(NotifyName.ACTIVITY_VIEW_CLOSE, this.showOffLine);
    this.once(NotifyName.OFFLINE_VIEW_CLOSE, this.showCaravan);
    this.once(NotifyName.LIMIT_CARAVAN_GIFT_CLOSE, this.showActivities);
    this.once(NotifyName.ACTIVITY_PUMP_CLOSE, this.showFollowUs);
    this.once(NotifyName.WEI_BO_VIEW_CLOSE, this.showSubscription);
    this.once(NotifyName.WEI_XIN_CLOSE, this.showLast);
    this.once(NotifyName.WELFARE_SEVEN_DAY_SIGN, () => this.offer('WelfareSevenDayPushDialog'));
    this.always(NotifyName.FUC_OPEN_NEW, this.onFunctionsOpened);
    for (const [event, screen] of Object.entries(requested)) this.always(event, () => open(screen));
    // These events can be sent at any time. Their screens wait until the player is back on the city screen.
    const openInCity = (opening: ScreenOpening) => ViewMgr.it.updateBackMainCityOpen(opening);
    this.always(NotifyName.SpokesmanPriPump, (view: 'SpokesmanPumpView' | 'SpokesmanGetPrivView') =>
      openInCity({ view }),
    );
    this.always(NotifyName.SpokesmanBanPump, (...args: ScreenArgs['SpokesmanBanView']) =>
      openInCity({ view: 'SpokesmanBanView', args }),
    );
    this.always(NotifyName.SpokesmanRPPump, (args) => openInCity({ view: 'SpokesmanGetRedBagView', args }));
  }

  // ---- pop-ups after the login, in order

  private showOffLine() {
    if (Global.isAudit) return;
    if (callByName('WelfareProxy', 'isEggShown')) this.shown++;
    const isShown = DialogViewManager.ins().isDialogInWaiting(['OffLineMainDialog']);
    // The shops earn coins once a minute, so there is no income for a shorter time.
    const wasAway = timeAway() >= Minute && !OpenMgr.checkOpen(eFnId.offLine);
    if (isShown || !wasAway || !open('OffLineMainDialog')) return EventCenter.event(NotifyName.OFFLINE_VIEW_CLOSE);
    this.shown++;
  }

  private showCaravan() {
    this.askFor(NotifyName.LIMIT_CARAVAN_GIFT_CLOSE, 'showLimitCaravanGift');
  }

  private showActivities() {
    this.askFor(NotifyName.ACTIVITY_PUMP_CLOSE, 'pushActivityPump');
  }

  /**
   * Calls an operation that either opens a pop-up, or sends the event `end` at once because it has nothing to show.
   * Counts the pop-up if one opens.
   */
  private askFor(end: string, operation: 'showLimitCaravanGift' | 'pushActivityPump') {
    const goOn = () => EventCenter.event(end);
    if (this.shown >= MOST) return goOn();
    let isOver = false;
    const hear = () => {
      isOver = true;
    };
    EventCenter.ED.once(end, hear, hear);
    ask('DynamicActivityProxy', operation, goOn);
    EventCenter.ED.off(end, hear, hear);
    if (!isOver) this.shown++;
  }

  private showFollowUs() {
    const isDue = this.isDue(eFnId.WeiBoPush, GlobalData.player.vo.showWeibo);
    if (!isDue || !this.offer('WelfareWeiBoPushDialog')) EventCenter.eventAll(NotifyName.WEI_BO_VIEW_CLOSE);
  }

  private showSubscription() {
    const isDue = this.isDue(eFnId.WeiXinPush, GlobalData.player.vo.todayFirstLogin);
    if (!isDue || !this.offer('WelfareWeiXinPushDialog')) EventCenter.eventAll(NotifyName.WEI_XIN_CLOSE);
  }

  private offer(screen: PlainScreen) {
    if (this.shown >= MOST || !open(screen)) return false;
    this.shown++;
    return true;
  }

  private showLast() {
    if (this.shown < MOST && GlobalData.player.vo.expireMonthCard.length) {
      callByName('ActivityProxy', 'pushMonthCardLogin');
      this.shown++;
    }
    callByName('SevenDaySignProxy', 'getSlap');
    callByName('SpokesmanProxy', 'getSlap', this.shown < MOST);
  }

  /**
   * Returns true if it is time to ask the player to follow the game on Weibo, or to subscribe on WeChat. Always false
   * if `fnId` is locked, or if the platform doesn't support it.
   */
  private isDue(fnId: eFnId, isWanted = false) {
    return (isWanted || this.opened.includes(fnId)) && OpenMgr.checkOpenId(fnId) && !!hostCan[fnId]?.();
  }

  private onFunctionsOpened(ids: readonly number[]) {
    this.opened = ids;
    if (this.isDue(eFnId.WeiBoPush)) EventCenter.eventAll(NotifyName.MAIN_CITY_OPEN_WEI_BO_VIEW);
    else if (this.isDue(eFnId.WeiXinPush)) EventCenter.eventAll(NotifyName.MAIN_CITY_OPEN_WEI_XIN_VIEW);
  }

  // ---- listening for events

  /**
   * Calls the function each time the event is sent while a player is logged in. Ignores events that are sent because a
   * logout closes all screens.
   */
  private always(event: string, react: Listener) {
    EventCenter.ED.on(event, this, (...args: unknown[]) => {
      if (GlobalData.isPlayer) react.apply(this, args);
    });
  }

  /** Calls the function only the first time the event is sent, so that no pop-up opens again after another login. */
  private once(event: string, react: Listener) {
    const listener = (...args: unknown[]) => {
      if (!GlobalData.isPlayer) return;
      EventCenter.ED.off(event, this, listener);
      react.apply(this, args);
    };
    EventCenter.ED.on(event, this, listener);
  }
}

/** Calls an operation of a proxy. If the proxy doesn't have it, calls `goOn` to continue with the next pop-up. */
function ask(proxyName: string, operation: string, goOn: () => void) {
  const proxy = AppFacade.it.retrieveProxy(proxyName) as unknown as Record<string, () => unknown> | null;
  if (proxy?.[operation]) proxy[operation]();
  else goOn();
}

/** Adds a screen to the queue of pop-ups. Returns false if the screen doesn't exist. */
function open(name: PlainScreen): boolean {
  if (!ViewMgr.it.isRegistered(name)) return false;
  DialogViewManager.ins().push(name);
  return true;
}
