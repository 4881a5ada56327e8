/** Base class for story events, such as a decision or a boss battle. Each object handles one event. */
import { type Callback, runCallback } from '../../engine';
import { callByName } from '../../framework/callByName';
import { EventCenter } from '../../framework/EventCenter';
import type { ItemVO } from '../item/ItemVO';
import type { MainlineEventInfo } from './MainlineEventInfo';

export abstract class MainlineEventBase {
  private static readonly running = new Set<MainlineEventBase>();

  /** Stops all running story events at logout. Otherwise they would still react after another player logs in. */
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

  /**
   * Subclasses subscribe to notifications here. The constructor calls this method before the subclass's own fields are
   * set.
   */
  protected init() {}

  protected abstract onStart(): void;

  /**
   * Starts the event. At its end, calls `onFinish` once with two arguments: whether the player has passed the event,
   * and the rewards.
   */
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

  /** Ends the event when its request has failed, and loads the player's progress. */
  protected onRefused() {
    this.onFinish(false);
    callByName('MainLineAutoFightMgr', 'onRefused');
  }
}
