/** Counts the workers that a building has already towards those that the player shall recruit. */
import { BuildingProxy } from '../../model/building/BuildingProxy';
import type { GuideTrigger } from '../triggers/GuideTrigger';
import { GuideBehaviour } from './GuideBehaviour';

export class GuideRecruitStaffBO extends GuideBehaviour {
  constructor(owner: GuideTrigger) {
    super(owner);
    const building = BuildingProxy.re.getIndustryInfoVO(Number(this.info.refId));
    owner.clickCount = building?.workerNum ?? 0;
  }
}
