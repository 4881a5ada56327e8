/** Badge controllers of all loaded features, by the names under which they are exported. `takeClasses.ts` adds them. */
import type { RPBaseCtrl } from './RPBaseCtrl';

export const badgeControllers = new Map<string, RPBaseCtrl>();
