/** The base of an activity's own screen, which says what it shows. */
import type { Node } from '../../../engine';
import type { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { BaseMediator } from './BaseMediator';

export abstract class BaseActivityMediator<View extends Node = Node> extends BaseMediator<View> {
  /** It turns to the next round by itself, and needs not close. */
  readonly outlasts: boolean = false;

  abstract getActivityType(): CmdEnumActivityType;

  /** Of the activity shown; empty where there is none. */
  getActivityId(): string {
    return '';
  }

  protected override logDetails(activityId = this.getActivityId()) {
    return { activityType: this.getActivityType(), activityId };
  }
}
