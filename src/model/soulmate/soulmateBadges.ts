/** The soulmates' badges, once their controller stands. */
import { badgeControllers } from '../../redpoint/badgeControllers';
import type { RPBaseCtrl } from '../../redpoint/RPBaseCtrl';

type Checks = Record<'throttle' | 'soulmateGift' | 'soulmateYyDd' | 'soulmateBiographyRedPoint', () => void>;

export const soulmateBadges = () => badgeControllers.get('soulmateCtrl') as (RPBaseCtrl & Checks) | undefined;
