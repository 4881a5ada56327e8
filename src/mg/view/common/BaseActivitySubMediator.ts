/** The base of an activity's page in a tabbed screen, which says what it shows. */
import type { Node } from '../../../engine';
import type { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { BaseSubMediator } from './BaseSubMediator';

export abstract class BaseActivitySubMediator<View extends Node = Node> extends BaseSubMediator<View> {
  abstract getActivityType(): CmdEnumActivityType;

  /** Of the activity shown; empty where there is none. */
  getActivityId(): string {
    return '';
  }

  protected override logDetails(activityId = this.getActivityId()) {
    return { activityType: this.getActivityType(), activityId };
  }
}
