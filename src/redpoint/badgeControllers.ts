/** The badge controllers at hand, by the name that each is exported under; the client's start takes them in. */
import type { RPBaseCtrl } from './RPBaseCtrl';

export const badgeControllers = new Map<string, RPBaseCtrl>();
