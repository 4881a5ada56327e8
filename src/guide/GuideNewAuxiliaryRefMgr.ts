/** Steps that lead players back to the place where they left the new-player guide at an earlier login. */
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
