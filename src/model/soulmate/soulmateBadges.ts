/** Returns the controller of the badges (red dots) for soulmates (知己), or undefined if it isn't registered yet. */
import { badgeControllers } from '../../redpoint/badgeControllers';
import type { RPBaseCtrl } from '../../redpoint/RPBaseCtrl';

type Checks = Record<'throttle' | 'soulmateGift' | 'soulmateYyDd' | 'soulmateBiographyRedPoint', () => void>;

export const soulmateBadges = () => badgeControllers.get('soulmateCtrl') as (RPBaseCtrl & Checks) | undefined;
