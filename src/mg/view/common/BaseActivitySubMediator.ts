/** Base class for a tab page that shows a timed activity. Subclasses say which activity the page shows. */
import type { Node } from '../../../engine';
import type { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { BaseSubMediator } from './BaseSubMediator';

export abstract class BaseActivitySubMediator<View extends Node = Node> extends BaseSubMediator<View> {
  abstract getActivityType(): CmdEnumActivityType;

  /** Id of the activity that the page shows, or '' if there is none. */
  getActivityId(): string {
    return '';
  }

  protected override logDetails(activityId = this.getActivityId()) {
    return { activityType: this.getActivityType(), activityId };
  }
}
