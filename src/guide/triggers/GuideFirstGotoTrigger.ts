/** Starts a group of steps in the new-player guide when the player opens a certain stage of the story. */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { GuideTrigger } from './GuideTrigger';

export class GuideFirstGotoTrigger extends GuideTrigger {
  override addEvent() {
    EventCenter.ED.on(NotifyName.GuideFirstGotoChapter, this, this.onEnter);
  }

  private onEnter(stageId: number) {
    if (stageId === this.getGuideVO()?.getTriggerId()) this.startGroup();
  }
}
