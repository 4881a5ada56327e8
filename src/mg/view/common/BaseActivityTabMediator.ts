/** The base of an activity's tabbed screen, which says what it shows. */
import type { Node } from '../../../engine';
import type { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { BaseTabMediator } from './BaseTabMediator';

export abstract class BaseActivityTabMediator<View extends Node = Node> extends BaseTabMediator<View> {
  abstract getActivityType(): CmdEnumActivityType;

  /** Of the activity shown; empty where there is none. */
  getActivityId(): string {
    return '';
  }

  protected override logDetails(activityId = this.getActivityId()) {
    return { activityType: this.getActivityType(), activityId };
  }
}
