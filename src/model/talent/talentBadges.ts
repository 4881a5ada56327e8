/** Returns the controller of the badges (red dots) for talents (staff members); undefined until it is registered. */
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
