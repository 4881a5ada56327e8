/** Gives access to the controller of badges (red dots) on soulmate screens (知己). Undefined until it has loaded. */
import { badgeControllers } from '../../redpoint/badgeControllers';
import type { RPBaseCtrl } from '../../redpoint/RPBaseCtrl';

type Checks = Record<'throttle' | 'soulmateGift' | 'soulmateYyDd' | 'soulmateBiographyRedPoint', () => void>;

export const soulmateBadges = () => badgeControllers.get('soulmateCtrl') as (RPBaseCtrl & Checks) | undefined;
