/** Returns the controller of the talents' badges (red dots), or undefined if it isn't registered yet. */
import { badgeControllers } from '../../redpoint/badgeControllers';
import type { RPBaseCtrl } from '../../redpoint/RPBaseCtrl';

type Checks = Record<
  | 'checkTalentFreeRP'
  | 'checkTalentStarRP'
  | 'checkAllTraining'
  | 'checkTalentRecruitRP'
  | 'checkTalentLevelUpRP'
  | 'checkSkillRedPoint'
  | 'checkTalentAureole'
  | 'checkTalentProficiencyRP',
  () => void
>;

export const talentBadges = () => badgeControllers.get('talentCtrlFn') as (RPBaseCtrl & Checks) | undefined;
