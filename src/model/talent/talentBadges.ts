/** Gives access to the controller of the talents' badges (red dots). Returns undefined until it is registered. */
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
