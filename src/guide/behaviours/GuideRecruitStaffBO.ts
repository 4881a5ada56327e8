/**
 * Script for steps of the new-player guide in which the player hires a worker for a shop with each tap. If the shop
 * already has workers, fewer taps are needed.
 */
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
