/**
 * The queue of pop-ups: shows them one at a time, each once the one before is gone. Few come in a row: news beyond that,
 * and every offer that follows something else, wait until she is back in the city.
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

/** Whether it has anything to say by the time it comes: she may have bought it, or it may be over. */
type Holds = () => boolean;
type Waiting = ScreenOpening & { priority: number; holds?: Holds };

const MOST_IN_A_ROW = 3;
/** Below all that answers a deed of hers. */
const [NEWS, OFFER] = [-1, -2];
/** What else comes up in the city comes first. */
const ARRIVING = 300;
/** A scene of the story is what she plays, no interruption. */
const SCENE = 'NewPlotDialog';
/** It waits over the city while she goes where it leads, and leads on from there: the city itself is hardly ever on top. */
const TASK = 'MainTaskDialogView';

export class DialogViewManager {
  // Higher ones come first. A draw's result comes after its clothing (3) and their suits (2), and before offers (1).
  static readonly PriorityPurchase = 7;
  static readonly PriorityTalentRecruitEffect = 6;
  static readonly PriorityTalentActiveBC = 5;
  static readonly PriorityTalentRecruitResult = 4;
  static readonly PriorityWishTreeDressDetail = 1.5;

  static ins() {
    return single(this);
  }

  private waiting: Waiting[] = [];
  /** The name of the one that is shown. */
  private shown = '';
  /** What she is spared until she is back in the city. */
  private later: Waiting[] = [];
  /** Where she is, and how many have come up there since she came. */
  private page = '';
  private inARow = 0;

  constructor() {
    EventCenter.ED.on(MGNotifyName.EVENT_MEDIATOR_CLOSE, this, this.onClosed);
    EventCenter.ED.on(NotifyName.OpenView, this, this.onOpened);
    EventCenter.ED.on(NotifyName.FIRE_WORKS_EFFECT_VIEW_END, this, this.showSoon);
  }

  push<Name extends ScreenName>(view: Name, ...opening: Opening<Name>) {
    this.pushWithPriority(0, view, ...opening);
  }

  /** What she may as well hear later. */
  pushNews<Name extends ScreenName>(view: Name, ...opening: Opening<Name, [holds?: Holds]>) {
    this.pushWithPriority(NEWS, view, ...opening);
  }

  /** What has nothing to do with where she is: it waits for the city. */
  pushCityNews<Name extends ScreenName>(view: Name, ...[args, holds]: Opening<Name, [holds?: Holds]>) {
    this.later.push({ view, args, priority: NEWS, holds } as Waiting);
    this.showSoon();
  }

  /** What nobody asked for comes alone, in the city. */
  pushOffer<Name extends ScreenName>(view: Name, ...opening: Opening<Name, [holds?: Holds]>) {
    const isThere = ViewMgr.it.getMediator(view) || [...this.waiting, ...this.later].some((one) => one.view === view);
    // Without arguments it would say the same once more.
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

  /** Another screen comes up beside the queue: it counts among those in a row. */
  countOneMore() {
    this.followHer();
    this.inARow++;
  }

  /** Drops those of a priority that still wait. */
  clearDialog(priority: number) {
    this.waiting = this.waiting.filter((other) => other.priority !== priority);
    this.later = this.later.filter((other) => other.priority !== priority);
  }

  /** Whether any of these screens waits here for its turn, or is the one shown. */
  isDialogInWaiting(names: readonly ScreenName[]) {
    return names.some((name) => this.isShown(name) || this.waiting.some((other) => other.view === name));
  }

  /** Nothing is shown from here, and nothing waits for its turn. */
  get isIdle() {
    return !this.waiting.length && !this.isShown(this.shown);
  }

  /** Whether such a screen still waits, with arguments that pass the test. */
  isWaiting<Name extends keyof ScreenArgs>(view: Name, test: (args: ScreenArgs[Name]) => boolean) {
    return this.waiting.some((other) => other.view === view && test(other.args as ScreenArgs[Name]));
  }

  /** Forgets everything, at logout. */
  clear() {
    this.waiting = [];
    this.later = [];
    this.shown = this.page = '';
  }

  private isShown(name: string) {
    return name === this.shown && !!ViewMgr.it.getMediator(name);
  }

  // ---- showing

  private onClosed() {
    this.followHer();
    this.showSoon();
  }

  /** Later in the frame: what is asked for at one moment comes in the order of its priority. */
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
        LwLog.error(`${view} could not be shown`, error);
      }
      // One that had nothing to show is gone already, and was no interruption.
      if (!this.isShown(view)) continue;
      if (view !== SCENE) this.inARow++;
      ViewMgr.it.holdTaps();
    }
  }

  /** The same screen is open already: shown again now, it would lose what it tells. What she only looked at and has left may. */
  private mustWaitFor(view: ScreenName) {
    const open = ViewMgr.it.getMediator(view);
    const hasLeft = ViewMgr.it.hasLeft(view);
    if (!open || (hasLeft && !open.linesUp)) return false;
    // Its news has to be closed before the next: she sees it again where she is now.
    if (hasLeft) {
      this.shown = view;
      ViewMgr.it.bringBack(view);
    }
    return true;
  }

  // ---- few in a row

  /** An offer that she has found by herself needn't come any more. */
  private onOpened(view: string) {
    this.later = this.later.filter((one) => one.view !== view || one.priority > OFFER);
    this.followHer();
    this.showSoon();
  }

  /** On every other page the count begins anew. */
  private followHer() {
    const pages = ViewMgr.it.openScreens.filter((one) => !one.isDialog()).map((one) => one.getMediatorName());
    const page = pages.findLast((name) => name !== this.shown) ?? '';
    if (page !== this.page) this.inARow = 0;
    this.page = page;
  }

  private isTooMuch({ priority }: Waiting) {
    if (priority > NEWS) return false;
    if (priority === NEWS) return this.inARow >= MOST_IN_A_ROW;
    return this.inARow > 0 || !this.isInCity;
  }

  /** Fireworks over the city have no screen of their own. */
  private get isInCity() {
    return !Global.isPlayingFire && ViewMgr.it.getTop()?.getMediatorName() === LogEventConst.MAIN_CITY_VIEW;
  }

  private get isAtTask() {
    const [below, top] = ViewMgr.it.openScreens.slice(-2).map((one) => one.getMediatorName());
    return below === LogEventConst.MAIN_CITY_VIEW && top === TASK;
  }

  private takeUp() {
    this.bringNews();
    if (!this.isInCity) return;
    for (const one of this.later.splice(0)) this.line(one);
    this.showNext();
  }

  /** Shows what news she was spared, ahead of all else that comes up in the city. Answers whether any is on its way. */
  bringNews() {
    if (!this.isInCity && !this.isAtTask) return false;
    const news = this.later.filter(({ priority }) => priority === NEWS);
    this.later = this.later.filter((one) => !news.includes(one));
    for (const one of news) this.line(one);
    this.showNext();
    return !this.isIdle;
  }
}
