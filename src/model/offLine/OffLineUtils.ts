/**
 * The pop-ups after the login: each opens when the one before is closed, or has nothing to show. They wait in one queue
 * with those of the city, and after two of them the others stay behind their icons.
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

/** Screens that features ask for by an event, with the arguments that it carries. */
const requested = {
  [NotifyName.BuildingStarNewLoginPump]: 'BuildingNewStarAuditionPumpDialog',
  [NotifyName.BlessLotteryLoginPump]: 'BlessLotteryMainView',
  [NotifyName.KFStallLoginPump]: 'KFStallPushView',
} as const;

/** Following the game takes a page of its own, subscribing a host with messages. */
const hostCan: Partial<Record<eFnId, () => boolean>> = {
  [eFnId.WeiBoPush]: () => !!GameConfig.gameConfig().channelJsonConfigs?.weiBoUrl,
  [eFnId.WeiXinPush]: () => SdkPlatform.hostCan('sendSubscribe'),
};

/** Her income, and one thing more. */
const MOST = 2;

export class OffLineUtils {
  /** Functions that the latest event opened. */
  private opened: readonly number[] = [];
  /** How many came up by themselves in this run. */
  private shown = 0;

  /** Listens from the client's start on; a second call changes nothing. */
  static init() {
    single(OffLineUtils);
  }

  /** What she has just been told by notices counts among what came up, as does what she saw earlier today. */
  static openOffLine(hasNotices = false) {
    if (hasNotices || !GlobalData.player.vo.todayFirstLogin) single(OffLineUtils).shown++;
    if (ViewMgr.it.getMediator('NoticeLoginView')) return;
    const goOn = () => EventCenter.eventAll(NotifyName.ACTIVITY_VIEW_CLOSE);
    // The city offers its welcome gifts at the same time.
    const hasGifts = EnterGameProxy.re.hasGiftsForLogin;
    if (hasGifts) single(OffLineUtils).shown++;
    // Her income follows, and that is enough.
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
    // News of any hour: she may be in the middle of something.
    const openInCity = (opening: ScreenOpening) => ViewMgr.it.updateBackMainCityOpen(opening);
    this.always(NotifyName.SpokesmanPriPump, (view: 'SpokesmanPumpView' | 'SpokesmanGetPrivView') =>
      openInCity({ view }),
    );
    this.always(NotifyName.SpokesmanBanPump, (...args: ScreenArgs['SpokesmanBanView']) =>
      openInCity({ view: 'SpokesmanBanView', args }),
    );
    this.always(NotifyName.SpokesmanRPPump, (args) => openInCity({ view: 'SpokesmanGetRedBagView', args }));
  }

  // ---- the chain

  private showOffLine() {
    if (Global.isAudit) return;
    if (callByName('WelfareProxy', 'isEggShown')) this.shown++;
    const isShown = DialogViewManager.ins().isDialogInWaiting(['OffLineMainDialog']);
    // Shops pay by the minute.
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

  /** Has something praised; what has nothing to show ends at once. */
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

  /** What has just opened comes at once; what the channel hides or its host can't do never does. */
  private isDue(fnId: eFnId, isWanted = false) {
    return (isWanted || this.opened.includes(fnId)) && OpenMgr.checkOpenId(fnId) && !!hostCan[fnId]?.();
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
function open(name: PlainScreen): boolean {
  if (!ViewMgr.it.isRegistered(name)) return false;
  DialogViewManager.ins().push(name);
  return true;
}
