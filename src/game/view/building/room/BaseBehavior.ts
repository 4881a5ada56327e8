/** Base class for everything that a character in a shop can do, such as walk, speak or pay. */
import type { EBehaviorType } from '../../../../core/defs/EBehaviorType';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { EventCenter } from '../../../../framework/EventCenter';
import type { Actor, ActorVO } from './Actor';

declare global {
  interface NewsBodies {
    [NotifyName.BehaviorFinish]: ActorVO;
  }
}

export abstract class BaseBehavior {
  owner: Actor | null = null;
  protected _isFinish = false;
  abstract readonly type: EBehaviorType;

  get isFinish() {
    return this._isFinish;
  }

  start() {}
  abstract update(): void;
  /** Stops the behavior without a notification. */
  abstract clear(): void;

  /** Ends the behavior, and sends a notification so that the character's next behavior can start. */
  finish() {
    if (this._isFinish) return;
    const vo = this.owner?.vo;
    this.clear();
    this._isFinish = true;
    if (vo) EventCenter.eventAll(NotifyName.BehaviorFinish, vo);
  }
}
