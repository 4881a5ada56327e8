/**
 * Gives access to the controller that checks the soulmates' badges. It is undefined until the controller is registered.
 */
import { badgeControllers } from '../../redpoint/badgeControllers';
import type { RPBaseCtrl } from '../../redpoint/RPBaseCtrl';

type Checks = Record<'throttle' | 'soulmateGift' | 'soulmateYyDd' | 'soulmateBiographyRedPoint', () => void>;

export const soulmateBadges = () => badgeControllers.get('soulmateCtrl') as (RPBaseCtrl & Checks) | undefined;
