/** Starts the new-player guide when a player enters the game, and stops it at the logout. */
import { NotifyName } from '../core/defs/NotifyName';
import { timer } from '../engine';
import { AppFacade } from '../framework/AppFacade';
import type { Reactions } from '../framework/Mediator';
import { Mediator } from '../framework/Mediator';
import { GuideUIMgr } from '../mg/guide/GuideUIMgr';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { UserLocalStore } from '../model/player/UserLocalStore';
import { LoadManager } from '../runtime/assets/LoadManager';
import { GuideMgr } from './GuideMgr';
import { GuideNewProxy } from './GuideNewProxy';
import { GuideNewRefMgr } from './GuideNewRefMgr';

/**
 * Logins are counted only up to this number. Any number above 1 would do, because the guide only distinguishes the
 * first login from later ones.
 */
const MOST_LOGINS = 3;
/** Milliseconds until the guide starts. The first screens open during that time. */
const START_DELAY = 200;

export class GuideMediator extends Mediator {
  static readonly NAME = 'GuideMediator';

  constructor() {
    super(GuideMediator.NAME);
  }

  override onRegister() {
    // Must come first: it makes sure that a screen opens, even if the code below fails.
    timer.once(START_DELAY, this, this.start);
    const logins = UserLocalStore.getGetInfoGuideNum() + 1;
    if (logins <= MOST_LOGINS) UserLocalStore.setGetInfoGuideNum(logins);
    GuideNewRefMgr.it.init();
    const { re: proxy } = GuideNewProxy;
    proxy.pushTimeActivite(proxy.curGroupId);
    // If this request fails, the guide uses the data that arrived with the login.
    proxy.sendGuideInfo();
    GuideUIMgr.it.events.on('changed', this, this.onTargets);
  }

  private async start() {
    // New players begin with the opening story. They see the login screen until its pictures have loaded.
    if (!ViewMgr.it.isInGame) await LoadManager.ins().loadStory();
    // The player may have been logged out while the story was loading.
    if (AppFacade.it.retrieveMediator(GuideMediator.NAME) !== this) return;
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
