/**
 * Extra steps for players who left the game in the middle of the new-player guide. They lead back to the screen where
 * the guide continues.
 */
import { single } from '../framework/single';
import { GuideRefs } from './GuideRefs';
import { GuideVO } from './GuideVO';

export class GuideNewAuxiliaryRefMgr extends GuideRefs {
  static get it() {
    return single(this);
  }

  private steps: GuideVO[] = [];

  constructor() {
    super('GuideNewAuxiliaryRef');
  }

  /** Replaces the current steps by those of another group. */
  initGuideVO(group: number) {
    this.clear();
    this.steps = this.getGroupRefs(group).map((row) => GuideVO.auxiliaryCreate(row));
    for (const step of this.steps) step.init();
  }

  clear() {
    for (const step of this.steps) step.clear();
    this.steps = [];
  }

  getTopGuide(): GuideVO | null {
    return this.steps.find((step) => !step.isDone) ?? null;
  }

  isGuideNewAuxiliary() {
    return !!this.getTopGuide();
  }
}
