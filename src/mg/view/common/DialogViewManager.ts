/** The queue of pop-ups: shows them one at a time, each once the one before is gone. */
import { MGNotifyName } from '../../../core/defs/MGNotifyName';
import { timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { single } from '../../../framework/single';
import type { ScreenName } from '../../../gen/screens';
import { LwLog } from '../../../runtime/log/loggers';
import type { Opening, ScreenOpening } from './screenArgs';
import { ViewMgr } from './ViewMgr';

type Waiting = ScreenOpening & { priority: number };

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

  constructor() {
    EventCenter.ED.on(MGNotifyName.EVENT_MEDIATOR_CLOSE, this, this.showSoon);
  }

  push<Name extends ScreenName>(view: Name, ...opening: Opening<Name>) {
    this.pushWithPriority(0, view, ...opening);
  }

  pushWithPriority<Name extends ScreenName>(priority: number, view: Name, ...[args]: Opening<Name>) {
    const after = this.waiting.findIndex((other) => other.priority < priority);
    this.waiting.splice(after < 0 ? this.waiting.length : after, 0, { view, args, priority } as Waiting);
    this.showSoon();
  }

  /** Drops those of a priority that still wait. */
  clearDialog(priority: number) {
    this.waiting = this.waiting.filter((other) => other.priority !== priority);
  }

  /** Whether any of these screens waits here, or is the one shown. */
  isDialogInWaiting(names: readonly ScreenName[]) {
    return names.some((name) => this.isShown(name) || this.waiting.some((other) => other.view === name));
  }

  /** Nothing is shown from here, and nothing waits. */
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
    this.shown = '';
  }

  private isShown(name: string) {
    return name === this.shown && !!ViewMgr.it.getMediator(name);
  }

  /** Later in the frame: what is asked for at one moment comes in the order of its priority. */
  private showSoon() {
    if (this.waiting.length) timer.callLater(this, this.showNext);
  }

  private showNext() {
    while (this.waiting.length && !this.isShown(this.shown)) {
      const [{ view, args }] = this.waiting;
      // The same screen was opened by itself: shown again now, it would lose what it tells.
      if (ViewMgr.it.getMediator(view)) return;
      this.waiting.shift();
      this.shown = view;
      try {
        ViewMgr.it.pushByName(view, args);
      } catch (error) {
        LwLog.error(`${view} could not be shown`, error);
      }
    }
  }
}
