/** Base class for the screen of a timed activity. Subclasses say which activity the screen shows. */
import type { Node } from '../../../engine';
import type { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { BaseMediator } from './BaseMediator';

export abstract class BaseActivityMediator<View extends Node = Node> extends BaseMediator<View> {
  /** True if the screen stays open when its activity ends, because it shows the next activity round by itself. */
  readonly outlasts: boolean = false;

  abstract getActivityType(): CmdEnumActivityType;

  /** Id of the activity that the screen shows, or '' if there is none. */
  getActivityId(): string {
    return '';
  }

  protected override logDetails(activityId = this.getActivityId()) {
    return { activityType: this.getActivityType(), activityId };
  }
}
