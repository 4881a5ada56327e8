/** The pets' badges, once their controller stands. */
import { badgeControllers } from '../../redpoint/badgeControllers';
import type { RPBaseCtrl } from '../../redpoint/RPBaseCtrl';

type Checks = Record<'updateBook' | 'updateFreeLottery' | 'updatePetTicket', () => void>;

export const petBadges = () => badgeControllers.get('petCtrl') as (RPBaseCtrl & Checks) | undefined;
