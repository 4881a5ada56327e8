/** The queue of pop-ups: shows them one at a time, each once the one before is gone. */
import { MGNotifyName } from '../../../core/defs/MGNotifyName';
import { timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { single } from '../../../framework/single';
import { LwLog } from '../../../runtime/log/loggers';
import type { Opening } from './screenArgs';
import { type ScreenClass, type ScreenRef, screenName, ViewMgr } from './ViewMgr';

type NamedScreen<Name extends string> = Name | (ScreenClass & { readonly NAME: Name });

interface Waiting {
  name: string;
  args: unknown;
  priority: number;
}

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

  push<Name extends string>(view: NamedScreen<Name>, ...opening: Opening<Name>) {
    this.pushWithPriority(0, view, ...opening);
  }

  pushWithPriority<Name extends string>(priority: number, view: NamedScreen<Name>, ...[args]: Opening<Name>) {
    const after = this.waiting.findIndex((other) => other.priority < priority);
    this.waiting.splice(after < 0 ? this.waiting.length : after, 0, { name: screenName(view), args, priority });
    this.showSoon();
  }

  /** Drops those of a priority that still wait. */
  clearDialog(priority: number) {
    this.waiting = this.waiting.filter((other) => other.priority !== priority);
  }

  /** Whether any of these screens waits here, or is the one shown. */
  isDialogInWaiting(views: readonly ScreenRef[]) {
    const names = views.map(screenName);
    return names.some((name) => this.isShown(name) || this.waiting.some((other) => other.name === name));
  }

  /** Nothing is shown from here, and nothing waits. */
  get isIdle() {
    return !this.waiting.length && !this.isShown(this.shown);
  }

  /** Whether such a screen still waits, with arguments that pass the test. */
  isWaiting<Name extends keyof ScreenArgs>(view: Name, test: (args: ScreenArgs[Name]) => boolean) {
    return this.waiting.some(({ name, args }) => name === view && test(args as ScreenArgs[Name]));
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
      const [{ name, args }] = this.waiting;
      // The same screen was opened by itself: shown again now, it would lose what it tells.
      if (ViewMgr.it.getMediator(name)) return;
      this.waiting.shift();
      this.shown = name;
      try {
        ViewMgr.it.pushByName(name, args);
      } catch (error) {
        LwLog.error(`${name} could not be shown`, error);
      }
    }
  }
}
