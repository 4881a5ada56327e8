/**
 * Queue of pop-ups: shows one at a time, and the next one when it has closed.
 *
 * After a few pop-ups in a row, pop-ups with news wait until the player returns to the city. Pop-ups with offers appear
 * only in the city, and only if no other pop-up comes first.
 */
import { Global } from '../../../core/defs/Global';
import { MGNotifyName } from '../../../core/defs/MGNotifyName';
import { NotifyName } from '../../../core/defs/NotifyName';
import { timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { single } from '../../../framework/single';
import type { ScreenName } from '../../../gen/screens';
import { LogEventConst } from '../../../runtime/log/LogEventConst';
import { LwLog } from '../../../runtime/log/loggers';
import type { Opening, ScreenOpening } from './screenArgs';
import { ViewMgr } from './ViewMgr';

/** Returns false if the pop-up isn't needed any more when its turn comes, for example because the offer has ended. */
type Holds = () => boolean;
type Waiting = ScreenOpening & { priority: number; holds?: Holds };

/** Maximum number of pop-ups in a row. After that, news must wait until the player returns to the city. */
const MOST_IN_A_ROW = 3;
/** Priorities of news and offers. They are lower than those of pop-ups that show the result of a player's action. */
const [NEWS, OFFER] = [-1, -2];
/**
 * Milliseconds for which queued news and offers wait after the player has come to the city, so that other screens can
 * open first.
 */
const ARRIVING = 300;
/**
 * Dialog that plays story scenes. It isn't counted as a pop-up, because story scenes are part of what the player is
 * doing.
 */
const SCENE = 'NewPlotDialog';
/**
 * Dialog of the main task. It stays open above the city while the player does the task, so news may also appear above
 * it.
 */
const TASK = 'MainTaskDialogView';

export class DialogViewManager {
  // Pop-ups with a higher priority open first. Other files use 3 for clothes from prize draws, 2 for the suits to which
  // these clothes belong, and 1 for less important pop-ups.
  static readonly PriorityPurchase = 7;
  static readonly PriorityTalentRecruitEffect = 6;
  static readonly PriorityTalentActiveBC = 5;
  static readonly PriorityTalentRecruitResult = 4;
  static readonly PriorityWishTreeDressDetail = 1.5;

  static ins() {
    return single(this);
  }

  private waiting: Waiting[] = [];
  /** Name of the screen that this queue has opened last. */
  private shown = '';
  /** News and offers that wait until the player returns to the city. */
  private later: Waiting[] = [];
  /** Name of the full screen on which the player is. */
  private page = '';
  /** Number of pop-ups that have appeared since the player came to the current full screen. */
  private inARow = 0;

  constructor() {
    EventCenter.ED.on(MGNotifyName.EVENT_MEDIATOR_CLOSE, this, this.onClosed);
    EventCenter.ED.on(NotifyName.OpenView, this, this.onOpened);
    EventCenter.ED.on(NotifyName.FIRE_WORKS_EFFECT_VIEW_END, this, this.showSoon);
  }

  /** Queues a pop-up that shows the result of a player's action, such as a reward. */
  push<Name extends ScreenName>(view: Name, ...opening: Opening<Name>) {
    this.pushWithPriority(0, view, ...opening);
  }

  /** Queues a pop-up with news that can wait, such as a new soulmate. */
  pushNews<Name extends ScreenName>(view: Name, ...opening: Opening<Name, [holds?: Holds]>) {
    this.pushWithPriority(NEWS, view, ...opening);
  }

  /**
   * Queues a pop-up with news that has nothing to do with the current screen. It opens when the player is in the city.
   */
  pushCityNews<Name extends ScreenName>(view: Name, ...[args, holds]: Opening<Name, [holds?: Holds]>) {
    this.later.push({ view, args, priority: NEWS, holds } as Waiting);
    this.showSoon();
  }

  /** Queues an offer. It is shown only in the city, if no other pop-up has appeared since the player came there. */
  pushOffer<Name extends ScreenName>(view: Name, ...opening: Opening<Name, [holds?: Holds]>) {
    const isThere = ViewMgr.it.getMediator(view) || [...this.waiting, ...this.later].some((one) => one.view === view);
    // Without arguments, the offer would look the same as the one that is already open or waiting.
    if (isThere && opening[0] === undefined) return;
    this.pushWithPriority(OFFER, view, ...opening);
  }

  pushWithPriority<Name extends ScreenName>(
    priority: number,
    view: Name,
    ...[args, holds]: Opening<Name, [holds?: Holds]>
  ) {
    const one = { view, args, priority, holds } as Waiting;
    if (priority > OFFER) this.line(one);
    else this.later.push(one);
    this.showSoon();
  }

  private line(one: Waiting) {
    const after = this.waiting.findIndex(({ priority }) => priority < one.priority);
    this.waiting.splice(after < 0 ? this.waiting.length : after, 0, one);
  }

  /** Counts a pop-up that was opened without this queue, because only a few pop-ups may appear in a row. */
  countOneMore() {
    this.followHer();
    this.inARow++;
  }

  /** Removes all waiting pop-ups that have this priority. */
  clearDialog(priority: number) {
    this.waiting = this.waiting.filter((other) => other.priority !== priority);
    this.later = this.later.filter((other) => other.priority !== priority);
  }

  /** Returns true if any of these screens waits in the queue, or is the pop-up that is open now. */
  isDialogInWaiting(names: readonly ScreenName[]) {
    return names.some((name) => this.isShown(name) || this.waiting.some((other) => other.view === name));
  }

  /** True if no pop-up of this queue is open or will open on the current screen. */
  get isIdle() {
    return !this.waiting.length && !this.isShown(this.shown);
  }

  /** Returns true if this screen waits in the queue with arguments that pass the test. */
  isWaiting<Name extends keyof ScreenArgs>(view: Name, test: (args: ScreenArgs[Name]) => boolean) {
    return this.waiting.some((other) => other.view === view && test(other.args as ScreenArgs[Name]));
  }

  /** Empties the queue at logout. */
  clear() {
    this.waiting = [];
    this.later = [];
    this.shown = this.page = '';
  }

  private isShown(name: string) {
    return name === this.shown && !!ViewMgr.it.getMediator(name);
  }

  // ---- showing the next pop-up

  private onClosed() {
    this.followHer();
    this.showSoon();
  }

  /** Opens the next pop-up at the end of the frame, so that pop-ups of the same moment are first sorted by priority. */
  private showSoon() {
    if (this.waiting.length) timer.callLater(this, this.showNext);
    if (this.later.length) timer.once(ARRIVING, this, this.takeUp);
  }

  private showNext() {
    while (this.waiting.length && (!this.isShown(this.shown) || ViewMgr.it.hasLeft(this.shown))) {
      const [next] = this.waiting;
      const { view, args } = next;
      if (this.mustWaitFor(view)) return;
      this.waiting.shift();
      if (next.holds?.() === false) continue;
      this.followHer();
      if (this.isTooMuch(next)) {
        this.later.push(next);
        continue;
      }
      this.shown = view;
      try {
        ViewMgr.it.pushByName(view, args);
      } catch (error) {
        LwLog.error(`the pop-up ${view} failed to open`, error);
      }
      // The screen may have closed itself at once because it had nothing to show. It isn't counted then.
      if (!this.isShown(view)) continue;
      if (view !== SCENE) this.inARow++;
      ViewMgr.it.holdTaps();
    }
  }

  /**
   * Returns true if the screen is already open and the player must close it first, because opening it again would
   * replace its content.
   */
  private mustWaitFor(view: ScreenName) {
    const open = ViewMgr.it.getMediator(view);
    const hasLeft = ViewMgr.it.hasLeft(view);
    if (!open || (hasLeft && !open.linesUp)) return false;
    // Brings the pop-up to the top if another screen covers it, because the player hasn't read it yet.
    if (hasLeft) {
      this.shown = view;
      ViewMgr.it.bringBack(view);
    }
    return true;
  }

  // ---- pop-ups that wait for the city

  /** Removes a waiting offer when the player has opened its screen without the queue. */
  private onOpened(view: string) {
    this.later = this.later.filter((one) => one.view !== view || one.priority > OFFER);
    this.followHer();
    this.showSoon();
  }

  /** Resets the number of pop-ups in a row when the player has come to another full screen. */
  private followHer() {
    const pages = ViewMgr.it.openScreens.filter((one) => !one.isDialog()).map((one) => one.getMediatorName());
    const page = pages.findLast((name) => name !== this.shown) ?? '';
    if (page !== this.page) this.inARow = 0;
    this.page = page;
  }

  /** Returns true if the pop-up must wait until the player returns to the city. */
  private isTooMuch({ priority }: Waiting) {
    if (priority > NEWS) return false;
    if (priority === NEWS) return this.inARow >= MOST_IN_A_ROW;
    return this.inARow > 0 || !this.isInCity;
  }

  /** True if the player sees the city, without a screen or fireworks above it. */
  private get isInCity() {
    return !Global.isPlayingFire && ViewMgr.it.getTop()?.getMediatorName() === LogEventConst.MAIN_CITY_VIEW;
  }

  /** True if only the dialog of the main task is open above the city. */
  private get isAtTask() {
    const [below, top] = ViewMgr.it.openScreens.slice(-2).map((one) => one.getMediatorName());
    return below === LogEventConst.MAIN_CITY_VIEW && top === TASK;
  }

  /** Shows waiting news and offers if the player is in the city. */
  private takeUp() {
    this.bringNews();
    if (!this.isInCity) return;
    for (const one of this.later.splice(0)) this.line(one);
    this.showNext();
  }

  /**
   * Shows the news that waited until the player returned to the city. Returns true if any pop-up is open or about to
   * open.
   */
  bringNews() {
    if (!this.isInCity && !this.isAtTask) return false;
    const news = this.later.filter(({ priority }) => priority === NEWS);
    this.later = this.later.filter((one) => !news.includes(one));
    for (const one of news) this.line(one);
    this.showNext();
    return !this.isIdle;
  }
}
