/** Switches the guide on for a player, and off again at her logout. */
import { NotifyName } from '../core/defs/NotifyName';
import { timer } from '../engine';
import type { Reactions } from '../framework/Mediator';
import { Mediator } from '../framework/Mediator';
import { GuideUIMgr } from '../mg/guide/GuideUIMgr';
import { UserLocalStore } from '../model/player/UserLocalStore';
import { GuideMgr } from './GuideMgr';
import { GuideNewProxy } from './GuideNewProxy';
import { GuideNewRefMgr } from './GuideNewRefMgr';

/** From the third login on it makes no difference. */
const MOST_LOGINS = 3;
/** The first screens stand by then. */
const START_DELAY = 200;

export class GuideMediator extends Mediator {
  static readonly NAME = 'GuideMediator';

  constructor() {
    super(GuideMediator.NAME);
  }

  override onRegister() {
    // First of all: whatever the guide stumbles over, somebody comes onto the stage.
    timer.once(START_DELAY, this, this.start);
    const logins = UserLocalStore.getGetInfoGuideNum() + 1;
    if (logins <= MOST_LOGINS) UserLocalStore.setGetInfoGuideNum(logins);
    GuideNewRefMgr.it.init();
    const { re: proxy } = GuideNewProxy;
    proxy.pushTimeActivite(proxy.curGroupId);
    // Refused, the records of the start-up data stay.
    proxy.sendGuideInfo();
    GuideUIMgr.it.events.on('changed', this, this.onTargets);
  }

  private start() {
    try {
      if (!GuideMgr.it.isActive()) GuideMgr.it.start();
    } catch (error) {
      GuideMgr.it.fillStage();
      throw error;
    }
  }

  private onTargets(uids: readonly number[], isUrgent: boolean) {
    if (isUrgent) GuideMgr.it.runByUIIds(uids);
  }

  override onRemove() {
    timer.clearAll(this);
    GuideUIMgr.it.events.offAllCaller(this);
    GuideMgr.it.clear();
    GuideNewRefMgr.it.clear();
  }

  protected override readonly reactions: Reactions = {
    [NotifyName.GuideUIShow]: () => GuideMgr.it.run(),
    [NotifyName.GuideNext]: (guide) => GuideMgr.it.next(guide),
    [NotifyName.GuideEnd]: () => GuideMgr.it.end(),
  };
}
