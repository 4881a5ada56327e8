/** Base class for the screen of a timed activity that has tabs. Subclasses say which activity the screen shows. */
import type { Node } from '../../../engine';
import type { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { BaseTabMediator } from './BaseTabMediator';

export abstract class BaseActivityTabMediator<View extends Node = Node> extends BaseTabMediator<View> {
  abstract getActivityType(): CmdEnumActivityType;

  /** Id of the activity that the screen shows, or '' if there is none. */
  getActivityId(): string {
    return '';
  }

  protected override logDetails(activityId = this.getActivityId()) {
    return { activityType: this.getActivityType(), activityId };
  }
}
