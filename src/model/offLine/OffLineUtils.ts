/** The pop-ups after the login: each opens when the one before is closed, or has nothing to show. */
import { eFnId } from '../../core/defs/eFnId';
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import type { Listener } from '../../engine';
import { AppFacade } from '../../framework/AppFacade';
import { callByName } from '../../framework/callByName';
import { EventCenter } from '../../framework/EventCenter';
import { single } from '../../framework/single';
import { type ScreenRef, ViewMgr } from '../../mg/view/common/ViewMgr';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { GlobalData } from '../player/GlobalData';

/** Screens that features ask for by an event, with the arguments that it carries. */
const requested = {
  [NotifyName.BuildingStarNewLoginPump]: 'BuildingNewStarAuditionPumpDialog',
  [NotifyName.BlessLotteryLoginPump]: 'BlessLotteryMainView',
  [NotifyName.KFStallLoginPump]: 'KFStallPushView',
} as const;

export class OffLineUtils {
  /** Functions that the latest event opened. */
  private opened: readonly number[] = [];

  /** Listens from the client's start on; a second call changes nothing. */
  static init() {
    single(OffLineUtils);
  }

  static openOffLine() {
    if (ViewMgr.it.getMediator('NoticeLoginView')) return;
    ask('WelfareProxy', 'openWelfRechargeEggLoginView', () => EventCenter.eventAll(NotifyName.ACTIVITY_VIEW_CLOSE));
  }

  constructor() {
    this.always(NotifyName.ACTIVITY_VIEW_CLOSE, this.showOffLine);
    this.once(NotifyName.OFFLINE_VIEW_CLOSE, this.showCaravan);
    this.once(NotifyName.LIMIT_CARAVAN_GIFT_CLOSE, this.showActivities);
    this.once(NotifyName.ACTIVITY_PUMP_CLOSE, this.showFollowUs);
    this.once(NotifyName.WEI_BO_VIEW_CLOSE, this.showSubscription);
    this.once(NotifyName.WEI_XIN_CLOSE, this.showLast);
    this.once(NotifyName.WELFARE_SEVEN_DAY_SIGN, () => open('WelfareSevenDayPushDialog'));
    this.always(NotifyName.FUC_OPEN_NEW, this.onFunctionsOpened);
    for (const [event, screen] of Object.entries(requested)) this.always(event, () => open(screen));
    this.always(NotifyName.SpokesmanPriPump, (screen: ScreenRef) => open(screen));
    this.always(NotifyName.SpokesmanBanPump, (...args) => open('SpokesmanBanView', args));
    this.always(NotifyName.SpokesmanRPPump, (args) => open('SpokesmanGetRedBagView', args));
  }

  // ---- the chain

  private showOffLine() {
    if (Global.isAudit) return;
    const isShown = !!ViewMgr.it.getMediator('OffLineMainDialog');
    const wasAway = GlobalData.player.lastOfflineTime > 0 && !OpenMgr.checkOpen(eFnId.offLine);
    if (isShown || !wasAway || !open('OffLineMainDialog')) EventCenter.event(NotifyName.OFFLINE_VIEW_CLOSE);
  }

  private showCaravan() {
    const goOn = () => EventCenter.event(NotifyName.LIMIT_CARAVAN_GIFT_CLOSE);
    ask('DynamicActivityProxy', 'showLimitCaravanGift', goOn);
  }

  private showActivities() {
    ask('DynamicActivityProxy', 'pushActivityPump', () => EventCenter.event(NotifyName.ACTIVITY_PUMP_CLOSE));
  }

  private showFollowUs() {
    const isDue = this.isDue(eFnId.WeiBoPush, GlobalData.player.vo.showWeibo);
    if (!isDue || !open('WelfareWeiBoPushDialog')) EventCenter.eventAll(NotifyName.WEI_BO_VIEW_CLOSE);
  }

  private showSubscription() {
    const isDue = this.isDue(eFnId.WeiXinPush, GlobalData.player.vo.todayFirstLogin);
    if (!isDue || !open('WelfareWeiXinPushDialog')) EventCenter.eventAll(NotifyName.WEI_XIN_CLOSE);
  }

  private showLast() {
    callByName('ActivityProxy', 'pushMonthCardLogin');
    callByName('SevenDaySignProxy', 'getSlap');
    callByName('SpokesmanProxy', 'getSlap');
  }

  /** What has just opened comes at once; what the channel hides never does. */
  private isDue(fnId: eFnId, isWanted = false) {
    return (isWanted || this.opened.includes(fnId)) && OpenMgr.checkOpenId(fnId);
  }

  private onFunctionsOpened(ids: readonly number[]) {
    this.opened = ids;
    if (this.isDue(eFnId.WeiBoPush)) EventCenter.eventAll(NotifyName.MAIN_CITY_OPEN_WEI_BO_VIEW);
    else if (this.isDue(eFnId.WeiXinPush)) EventCenter.eventAll(NotifyName.MAIN_CITY_OPEN_WEI_XIN_VIEW);
  }

  // ---- listening

  /** What a logout closes leads to nothing. */
  private always(event: string, react: Listener) {
    EventCenter.ED.on(event, this, (...args: unknown[]) => {
      if (GlobalData.isPlayer) react.apply(this, args);
    });
  }

  /** In the first session only: who comes back in the same run has seen it. */
  private once(event: string, react: Listener) {
    const listener = (...args: unknown[]) => {
      if (!GlobalData.isPlayer) return;
      EventCenter.ED.off(event, this, listener);
      react.apply(this, args);
    };
    EventCenter.ED.on(event, this, listener);
  }
}

/** Asks a feature for its pop-up; without it the chain goes on at once. */
function ask(proxyName: string, operation: string, goOn: () => void) {
  const proxy = AppFacade.it.retrieveProxy(proxyName) as unknown as Record<string, () => unknown> | null;
  if (proxy?.[operation]) proxy[operation]();
  else goOn();
}

/** False for a screen that isn't there. */
function open(screen: ScreenRef, args?: unknown): boolean {
  if (typeof screen === 'string') return ViewMgr.it.pushByName(screen, args);
  ViewMgr.it.push(screen, args);
  return true;
}
