/** What happens at one step of the story: it starts once, and ends once with whether it was passed and what it gave. */
import { type Callback, runCallback } from '../../engine';
import { EventCenter } from '../../framework/EventCenter';
import type { ItemVO } from '../item/ItemVO';
import type { MainlineEventInfo } from './MainlineEventInfo';

export abstract class MainlineEventBase {
  private static readonly running = new Set<MainlineEventBase>();

  /** At logout: what the next player does must not end them. */
  static forgetAll() {
    for (const event of MainlineEventBase.running) EventCenter.ED.offAllCaller(event);
    MainlineEventBase.running.clear();
  }

  isFinish = false;
  protected info!: MainlineEventInfo;
  private finishHandler: Callback | null = null;

  constructor() {
    MainlineEventBase.running.add(this);
    this.init();
  }

  /** Subscribes to events; a subclass's own fields aren't set yet. */
  protected init() {}

  protected abstract onStart(): void;

  /** `onFinish` runs with (passed, rewards). */
  start(info: MainlineEventInfo, onFinish: Callback | null) {
    this.info = info;
    this.finishHandler = onFinish;
    this.onStart();
  }

  onFinish(success = true, rewards: readonly ItemVO[] = []) {
    if (this.isFinish) return;
    this.isFinish = true;
    MainlineEventBase.running.delete(this);
    EventCenter.ED.offAllCaller(this);
    runCallback(this.finishHandler, success, rewards);
  }
}
