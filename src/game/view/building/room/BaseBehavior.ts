/** Something that a figure does until it is done with it, or is stopped. */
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
  /** Stops it where it stands, and tells nobody. */
  abstract clear(): void;

  /** Tells who is done, so that something else can begin. */
  finish() {
    if (this._isFinish) return;
    const vo = this.owner?.vo;
    this.clear();
    this._isFinish = true;
    if (vo) EventCenter.eventAll(NotifyName.BehaviorFinish, vo);
  }
}
