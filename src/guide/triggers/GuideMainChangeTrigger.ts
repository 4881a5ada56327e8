/** Starts a group of steps in the new-player guide when the player has passed a certain stage of the story. */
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
