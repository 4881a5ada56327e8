/** Gives access to the controller of the soulmates' badges (red dots). Returns undefined until it is registered. */
import { badgeControllers } from '../../redpoint/badgeControllers';
import type { RPBaseCtrl } from '../../redpoint/RPBaseCtrl';

type Checks = Record<'throttle' | 'soulmateGift' | 'soulmateYyDd' | 'soulmateBiographyRedPoint', () => void>;

export const soulmateBadges = () => badgeControllers.get('soulmateCtrl') as (RPBaseCtrl & Checks) | undefined;
