/** Starts a group when its stage of the story is passed. */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { GuideTrigger } from './GuideTrigger';

export class GuideMainChangeTrigger extends GuideTrigger {
  override addEvent() {
    EventCenter.ED.on(NotifyName.MAINLINE_ON_PASS_LEVEL_GUIDE, this, this.onPass);
  }

  private onPass(stageId: number) {
    if (stageId === this.getGuideVO()?.getTriggerId()) this.startGroup();
  }
}
