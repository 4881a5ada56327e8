/** The steps that lead a player back to where a guide group was left at an earlier login. */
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

  /** Takes up the steps of an auxiliary group; those of the last one are dropped. */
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
