/** Returns the controller of the badges (red dots) for pets (灵宠), or undefined if it isn't registered yet. */
import { badgeControllers } from '../../redpoint/badgeControllers';
import type { RPBaseCtrl } from '../../redpoint/RPBaseCtrl';

type Checks = Record<'updateBook' | 'updateFreeLottery' | 'updatePetTicket', () => void>;

export const petBadges = () => badgeControllers.get('petCtrl') as (RPBaseCtrl & Checks) | undefined;
