/** Starts the story event at the player's current step, such as a decision or a boss battle. */
import { MainlineEventType } from '../../core/defs/MainlineEventType';
import { Lang } from '../../core/text/Lang';
import { type Callback, runCallback } from '../../engine';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { MainlineEventBoss } from './events/MainlineEventBoss';
import { MainlineEventBox } from './events/MainlineEventBox';
import { MainlineEventDecision } from './events/MainlineEventDecision';
import { MainlineEventDispatch } from './events/MainlineEventDispatch';
import type { MainlineEventBase } from './MainlineEventBase';
import { MainlineProxy } from './MainlineProxy';

const kinds: Partial<Record<MainlineEventType, new () => MainlineEventBase>> = {
  [MainlineEventType.BOX]: MainlineEventBox,
  [MainlineEventType.DISPATCH]: MainlineEventDispatch,
  [MainlineEventType.DECISION]: MainlineEventDecision,
  [MainlineEventType.BOSS]: MainlineEventBoss,
};

export class MainlineEventHandler {
  /**
   * Starts the current event. At its end, calls `onFinish` once with two arguments: whether the player has passed the
   * event, and the rewards.
   */
  static start(onFinish: Callback | null) {
    const event = MainlineProxy.re.getCurrentEvent();
    if (!event) {
      UIHelper.showTips(Lang.p68);
      return;
    }
    const Kind = kinds[event.eventType];
    if (Kind) new Kind().start(event, onFinish);
    else runCallback(onFinish);
  }
}
