/** Runs the behaviors of a character, such as walking or speaking, one at a time. */
import { EBehaviorType } from '../../../../core/defs/EBehaviorType';
import { Lang } from '../../../../core/text/Lang';
import { bbLog } from '../../../../runtime/log/loggers';
import type { Actor } from './Actor';
import type { BaseBehavior } from './BaseBehavior';

export class BehaviorManager {
  private current: BaseBehavior | null = null;
  owner: Actor | null = null;

  /** Starts a behavior. Ignores it if the character is still busy with another one of the same type. */
  add(behavior: BaseBehavior) {
    if (this.current?.isFinish) this.current = null;
    if (this.current?.type === behavior.type) {
      bbLog.debug(Lang.m21 + EBehaviorType[behavior.type]);
      return;
    }
    behavior.owner = this.owner;
    this.current = behavior;
    this.update();
  }

  update() {
    if (this.current?.isFinish) this.current = null;
    else this.current?.update();
  }

  reset() {
    this.current?.clear();
    this.current = null;
  }

  clear() {
    this.reset();
    this.owner = null;
  }

  get curType() {
    return this.current?.type ?? null;
  }
}
