/** Starts a group when the player enters its stage from the chapter's list. */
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
