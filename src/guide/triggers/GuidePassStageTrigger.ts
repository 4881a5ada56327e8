/** Ends a step of the new-player guide when the player has passed a certain stage of the story. */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { GuideNewProxy } from '../GuideNewProxy';
import { GuideTrigger } from './GuideTrigger';

export class GuidePassStageTrigger extends GuideTrigger {
  override addEvent() {
    EventCenter.ED.on(NotifyName.MAINLINE_ON_PASS_LEVEL_GUIDE, this, this.onPass);
  }

  private onPass(stageId: number) {
    const step = this.getGuideVO();
    const isCurrent = GuideNewProxy.re.curGroupId === step?.getGroupId();
    if (isCurrent && stageId === step?.getTriggerId()) this.guideNextNotify();
  }
}
