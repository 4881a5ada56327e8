/**
 * Script for steps of the new-player guide: opens the screen to which the link with the id `fnId` leads, and ends the
 * step once that screen is open.
 */
import { MGNotifyName } from '../../core/defs/MGNotifyName';
import { EventCenter } from '../../framework/EventCenter';
import type { BaseMediator } from '../../mg/view/common/BaseMediator';
import type { GuideTrigger } from '../triggers/GuideTrigger';
import { GuideExeOpenUIByFnIdBO } from './GuideExeOpenUIByFnIdBO';

export class GuideExeOpenUIByFnIdAndFinishGuideBO extends GuideExeOpenUIByFnIdBO {
  constructor(owner: GuideTrigger) {
    super(owner);
    EventCenter.ED.on(MGNotifyName.MediatorOpen, this, this.onOpen);
  }

  private onOpen({ fnId }: BaseMediator) {
    if (fnId === Number(this.info.fnId)) this.finshUI();
  }
}
